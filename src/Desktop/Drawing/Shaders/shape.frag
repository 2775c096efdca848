#version 330

uniform sampler2D picture;

in vec2 place;
in vec4 tint;
out vec4 result;

void main()
{
    if (texture(picture, place).a < 0.5) discard;
    result = tint;
}
