#version 330

// Pictures and tints have their colors multiplied by their opacity, here and everywhere.
uniform sampler2D picture;

noperspective in vec2 place;
noperspective in vec4 tint;
out vec4 result;

void main()
{
    result = texture(picture, place) * tint;
}
