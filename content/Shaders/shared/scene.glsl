// What the host tells every shader about the camera and the air.
layout(std140) uniform Scene
{
    mat4 worldToClip;
    mat4 worldToShadow;
    vec3 eye;           float time;
    vec3 sunDirection;  float upright;
    vec3 sun;           float bakedRange;
    vec3 skyLight;
    vec3 groundLight;   float groundHeight;
    vec3 fog;           float fogDensity;
};

// Pictures hold the root of the light: close to sRGB, and far cheaper than a power.
vec3 toLinear(vec3 stored) { return stored * stored; }

float luminance(vec3 color) { return dot(color, vec3(0.3, 0.55, 0.15)); }

// The share of a thing's own colour that gets through the fog: a third at 1 / density. What is near stays crisp.
float clarity(float distance)
{
    float x = fogDensity * distance;
    return 1.0 / (1.0 + x * (0.3 + x * (1.1 + x * 0.35)));
}

// The fog glows towards the sun.
vec3 fogSeen(vec3 direction)
{
    float glow = max(dot(direction, sunDirection), 0.0);
    float wide = glow * glow * glow, narrow = wide * wide;
    narrow *= narrow;
    return fog + sun * (0.10 * wide + 0.22 * narrow * narrow);
}

// From light to the stored picture, with a shoulder that lets lamps and flashes burn out gently.
vec3 develop(vec3 light)
{
    light = max(light, 0.0);
    return sqrt(light * (1.0 + light * 0.15) / (1.0 + light * 0.55) * 1.4);
}
