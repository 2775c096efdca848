#version 330

// Between whole sizes a pixel of the screen may lie on two of the picture: it shows as much of either as it covers.
uniform sampler2D picture;

noperspective in vec2 place;
noperspective in vec4 tint;
flat in vec4 edges;
out vec4 result;

void main()
{
    vec2 seam = floor(place + 0.5);
    vec2 share = clamp((place - seam) / fwidth(place) + 0.5, 0.0, 1.0);
    ivec2 low = ivec2(clamp(seam - 1.0, edges.xy, edges.zw)), high = ivec2(clamp(seam, edges.xy, edges.zw));
    vec4 upper = mix(texelFetch(picture, low, 0), texelFetch(picture, ivec2(high.x, low.y), 0), share.x);
    vec4 lower = mix(texelFetch(picture, ivec2(low.x, high.y), 0), texelFetch(picture, high, 0), share.x);
    result = mix(upper, lower, share.y) * tint;
}
