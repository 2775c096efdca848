#version 330

uniform sampler2D picture;
uniform float time;     // in seconds; begins anew after 1420, where sines of whole speeds do

noperspective in vec2 place;
noperspective in vec4 tint;
flat in vec4 outlineColor;
flat in vec4 glowColor;
flat in vec4 rimAmounts;        // outline width in pixels, bleeding, metal, whiteness
flat in vec4 shiftAmounts;      // glow, hue, saturation, brightness
flat in vec4 rainbowAmounts;    // share, brightness, presence, rim alone
flat in vec4 edges;
out vec4 result;

const vec3 BLOOD = vec3(0.85, 0.08, 0.12);
const vec3 GOLD_DARK = vec3(0.45, 0.24, 0.05);
const vec3 GOLD_LIGHT = vec3(1.0, 0.93, 0.55);

vec4 pixel(vec2 at)
{
    bool isOutside = any(lessThan(at, edges.xy)) || any(greaterThan(at, edges.zw));
    return isOutside ? vec4(0.0) : texture(picture, at);
}

// The most opaque of the eight neighbours at a distance, and the least opaque one.
vec2 around(vec2 at, vec2 step)
{
    vec2 slant = step * 0.71;
    vec4 straight = vec4(pixel(at + vec2(step.x, 0)).a, pixel(at - vec2(step.x, 0)).a, pixel(at + vec2(0, step.y)).a, pixel(at - vec2(0, step.y)).a);
    vec4 across = vec4(pixel(at + slant).a, pixel(at - slant).a, pixel(at + vec2(slant.x, -slant.y)).a, pixel(at - vec2(slant.x, -slant.y)).a);
    vec4 most = max(straight, across), least = straight;
    return vec2(max(max(most.x, most.y), max(most.z, most.w)), min(min(least.x, least.y), min(least.z, least.w)));
}

vec3 hue(float turn)
{
    return clamp(abs(fract(turn + vec3(0.0, 2.0 / 3.0, 1.0 / 3.0)) * 6.0 - 3.0) - 1.0, 0.0, 1.0);
}

float lightness(vec3 color)
{
    return dot(color, vec3(0.3, 0.59, 0.11));
}

// Turns the color about the gray axis.
vec3 turned(vec3 color, float turn)
{
    float angle = turn * 6.2831853;
    vec3 grey = vec3(0.57735);
    return color * cos(angle) + cross(grey, color) * sin(angle) + grey * dot(grey, color) * (1.0 - cos(angle));
}

// An even pattern of 4 x 4 pixels, from 0 to 1.
float raster(vec2 cell)
{
    vec2 coarse = floor(cell / 2.0);
    return fract(coarse.x / 2.0 + coarse.y * coarse.y * 0.75) / 4.0 + fract(cell.x / 2.0 + cell.y * cell.y * 0.75);
}

float swing(float speed)
{
    return 0.5 + 0.5 * sin(time * speed);
}

void main()
{
    vec2 texel = 1.0 / vec2(textureSize(picture, 0));
    vec2 cell = floor(place / texel);
    float absence = 1.0 - rainbowAmounts.z;
    vec2 at = place;
    if (absence > 0.0) at.x += texel.x * 4.0 * absence * sin(cell.y * 0.7 + time * 5.0);

    vec4 own = pixel(at);
    vec3 color = own.a > 0.0 ? own.rgb / own.a : vec3(0.0);
    if (rainbowAmounts.x > 0.0)
    {
        vec3 band = hue((cell.x + cell.y) / 96.0 - time * 0.15);
        color = mix(color, (0.25 + 0.9 * lightness(color)) * mix(vec3(1.0), band, 0.75) * rainbowAmounts.y, rainbowAmounts.x);
    }
    if (shiftAmounts.y != 0.0) color = turned(color, shiftAmounts.y);
    color = mix(vec3(lightness(color)), color, 1.0 + shiftAmounts.z) + shiftAmounts.w;

    float light = lightness(color);
    if (rimAmounts.z > 0.0)
    {
        float sheen = smoothstep(0.85, 1.0, sin((cell.x + cell.y) * 0.25 - time * 3.0));
        color = mix(color, mix(GOLD_DARK, GOLD_LIGHT, light) * 1.2, min(1.0, rimAmounts.z * 2.0)) + sheen * rimAmounts.z;
    }
    color = mix(color, vec3(1.0), rimAmounts.w * 0.8 * swing(6.0));
    color = mix(color, glowColor.rgb, shiftAmounts.x * 0.7 * swing(5.0));

    vec4 shown = vec4(clamp(color, 0.0, 1.0) * own.a, own.a) * (1.0 - rainbowAmounts.w);
    if (rimAmounts.x >= 0.5 || rimAmounts.y > 0.0)
    {
        vec2 near = around(at, texel * max(1.0, rimAmounts.x));
        if (own.a < 0.5 && near.x >= 0.5 && rimAmounts.x >= 0.5)
        {
            // The sprite's own color does not count here, only how opaque it is.
            result = vec4(outlineColor.rgb, 1.0) * outlineColor.a * tint.a;
            return;
        }
        if (near.y < 0.5) shown.rgb = mix(shown.rgb, BLOOD * own.a, rimAmounts.y);
    }
    if (absence > 0.0) shown *= step(absence, raster(cell) + 0.001);
    result = shown * tint;
}
