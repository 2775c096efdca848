#version 330

layout(location = 0) in vec2 at;
layout(location = 1) in vec2 source;
layout(location = 2) in vec4 color;
layout(location = 3) in vec4 outline;
layout(location = 4) in vec4 glow;
layout(location = 5) in vec4 rims;
layout(location = 6) in vec4 shifts;
layout(location = 7) in vec4 rainbow;
layout(location = 8) in vec4 bounds;

uniform vec2 screen;
uniform sampler2D picture;

noperspective out vec2 place;
noperspective out vec4 tint;
flat out vec4 outlineColor;
flat out vec4 glowColor;
flat out vec4 rimAmounts;
flat out vec4 shiftAmounts;
flat out vec4 rainbowAmounts;
flat out vec4 edges;

void main()
{
    // What lies just between two pixels of the picture would be now the one, now the other, as each graphics card rounds it.
    place = source + 0.01 / vec2(textureSize(picture, 0));
    tint = color;
    outlineColor = outline;
    glowColor = glow;
    rimAmounts = rims;
    shiftAmounts = shifts;
    rainbowAmounts = rainbow;
    edges = bounds;
    gl_Position = vec4(at.x * 2.0 / screen.x - 1.0, at.y * 2.0 / screen.y - 1.0, 0.0, 1.0);
}
