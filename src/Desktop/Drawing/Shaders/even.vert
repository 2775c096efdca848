#version 330

layout(location = 0) in vec2 at;
layout(location = 1) in vec2 source;
layout(location = 2) in vec4 color;
layout(location = 8) in vec4 bounds;

uniform vec2 screen;
uniform sampler2D picture;

// In pixels of the texture, once for each corner instead of each pixel.
noperspective out vec2 place;
noperspective out vec4 tint;
flat out vec4 edges;    // the first and the last pixel that may show

void main()
{
    vec2 size = vec2(textureSize(picture, 0));
    place = source * size;
    tint = color;
    edges = vec4(floor(bounds.xy * size + 0.1), ceil(bounds.zw * size - 0.1) - 1.0);
    gl_Position = vec4(at.x * 2.0 / screen.x - 1.0, at.y * 2.0 / screen.y - 1.0, 0.0, 1.0);
}
