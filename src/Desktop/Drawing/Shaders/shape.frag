#version 330

uniform sampler2D picture;

noperspective in vec2 place;
noperspective in vec4 tint;
out vec4 result;

void main()
{
    if (texture(picture, place).a < 0.5) discard;
    result = tint;
}
