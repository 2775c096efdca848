#version 330

layout(location = 0) in vec2 at;
layout(location = 1) in vec2 source;
layout(location = 2) in vec4 color;

uniform vec2 screen;

// Everything is flat, which spares slow computers a division for each pixel.
noperspective out vec2 place;
noperspective out vec4 tint;

void main()
{
    place = source;
    tint = color;
    gl_Position = vec4(at.x * 2.0 / screen.x - 1.0, at.y * 2.0 / screen.y - 1.0, 0.0, 1.0);
}
