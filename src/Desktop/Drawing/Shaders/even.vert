#version 330

layout(location = 0) in vec2 at;
layout(location = 1) in vec2 source;
layout(location = 2) in vec4 color;
layout(location = 8) in vec4 bounds;

uniform vec2 screen;

noperspective out vec2 place;
noperspective out vec4 tint;
flat out vec4 edges;

void main()
{
    place = source;
    tint = color;
    edges = bounds;
    gl_Position = vec4(at.x * 2.0 / screen.x - 1.0, at.y * 2.0 / screen.y - 1.0, 0.0, 1.0);
}
