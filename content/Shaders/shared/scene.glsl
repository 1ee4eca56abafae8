// The uniform block shared by all shaders.
layout(std140) uniform Scene
{
    mat4 worldToClip;
    mat4 worldToShadow;
    vec3 cameraPosition;  float time;
    vec3 sunDirection;    float upright;   // -1 when rendering into a target, which flips y
    vec3 sun;             float bakedRange;
    vec3 skyLight;
    vec3 groundLight;     float groundHeight;
    vec3 fog;             float fogDensity;
    vec4 _Location;   // the centre of a pool of light, and in w where it ends
    vec4 _ERange;     // 1 / the width of its edge, and how much darker everything looks beyond
};

// Textures are decoded with gamma 2: close to sRGB, and far cheaper than a power function.
vec3 toLinear(vec3 encoded) { return encoded * encoded; }

// How bright a position still looks, outside of the pool of a darkened scene. Linear light takes the square.
float remainingLight(vec3 position)
{
    float outside = clamp(1.0 - (_Location.w - distance(position, _Location.xyz)) * _ERange.x, 0.0, 1.0);
    return 1.0 - _ERange.y * outside * outside * (3.0 - 2.0 * outside);
}

float luminance(vec3 color) { return dot(color, vec3(0.3, 0.55, 0.15)); }

// The fraction of light that passes through the fog: a third at a distance of 1 / density, and nearly all close up.
float fogTransmittance(float distance)
{
    float x = fogDensity * distance;
    return 1.0 / (1.0 + x * (0.3 + x * (1.1 + x * 0.35)));
}

// In-scattered light. The fog glows towards the sun.
vec3 fogTowards(vec3 direction)
{
    float glow = max(dot(direction, sunDirection), 0.0);
    float wide = glow * glow * glow, narrow = wide * wide;
    narrow *= narrow;
    return fog + sun * (0.10 * wide + 0.22 * narrow * narrow);
}

// Tone mapping from linear HDR light to gamma 2, with a soft shoulder for lamps and flashes.
vec3 toneMap(vec3 light)
{
    light = max(light, 0.0);
    return sqrt(light * (1.0 + light * 0.15) / (1.0 + light * 0.55) * 1.4);
}
