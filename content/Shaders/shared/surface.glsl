// What all lit surfaces share: their colour, their relief, the lights that come and go, and the fog.
#include "shared/scene"

in vec3 place;
in vec3 normal;
in vec2 uv;
in vec4 paint;
in vec4 haze;   // the fog's colour, and the distance
out vec4 result;

uniform mat4 lightPlaces;   // columns: x, y, z and 1 / squared range of the four point lights that matter most here
uniform mat4 lightColors;   // a column for each of them

uniform sampler2D _MainTex;
uniform sampler2D _NormalMap;
uniform sampler2D _EmissionMap;
uniform vec3 _Emission = vec3(0);
uniform float _Cutoff = 0.5;

vec4 baseColor()
{
#ifdef FINE
    vec4 stored = texture(_MainTex, uv);
#else
    // Without anisotropic filtering the road would be a smear a few steps ahead.
    vec4 stored = texture(_MainTex, uv, -0.5);
#endif
#ifdef HAS_Cutoff
    if (stored.a * paint.a < _Cutoff) discard;
#endif

    // With multisampling a pixel's middle can lie outside its triangle, where the paint may turn negative.
    return vec4(toLinear(stored.rgb), stored.a) * max(paint, 0.0);
}

// There are no stored tangents: they follow from how place and uv change across the picture.
vec3 relief(vec3 n)
{
#ifdef HAS_NormalMap
    vec3 a = cross(dFdy(place), n), b = cross(n, dFdx(place));
    vec2 uvX = dFdx(uv), uvY = dFdy(uv);
    vec3 alongU = a * uvX.x + b * uvY.x, alongV = a * uvX.y + b * uvY.y;
    float size = -upright * inversesqrt(max(max(dot(alongU, alongU), dot(alongV, alongV)), 1e-30));
    vec2 bump = texture(_NormalMap, uv).xy * 2.0 - 1.0;
    n = (alongU * bump.x - alongV * bump.y) * size + n * sqrt(max(1.0 - dot(bump, bump), 0.01));
#endif
    return normalize(n);
}

vec3 emission()
{
#ifdef HAS_EmissionMap
    return _Emission * toLinear(texture(_EmissionMap, uv).rgb);
#else
    return _Emission;
#endif
}

vec3 pointLights(vec3 n)
{
    vec4 x = lightPlaces[0] - place.x, y = lightPlaces[1] - place.y, z = lightPlaces[2] - place.z;
    vec4 squared = x * x + y * y + z * z + 1e-4;
    vec4 reach = max(1.0 - squared * lightPlaces[3], 0.0);
    vec4 facing = max((x * n.x + y * n.y + z * n.z) * inversesqrt(squared) * 0.8 + 0.2, 0.0);
    vec4 strength = reach * reach * reach * facing;
#ifdef FINE
    return (lightColors * strength).rgb;
#else
    return lightColors[0].rgb * strength[0] + lightColors[1].rgb * strength[1];
#endif
}

// 1 in the sun, 0 in the shadow of something that moves.
#ifdef FINE
uniform sampler2DShadow shadowMap;

float sunShare()
{
    vec3 at = (worldToShadow * vec4(place + normalize(normal) * 0.06, 1.0)).xyz;
    float lit = textureOffset(shadowMap, at, ivec2(-1, 0)) + textureOffset(shadowMap, at, ivec2(1, 0))
        + textureOffset(shadowMap, at, ivec2(0, -1)) + textureOffset(shadowMap, at, ivec2(0, 1));
    vec3 off = abs(at - 0.5);
    return mix(lit * 0.25, 1.0, smoothstep(0.42, 0.5, max(off.x, max(off.y, off.z))));
}
#else
float sunShare() { return 1.0; }
#endif

vec3 seenThroughFog(vec3 light) { return develop(mix(haze.rgb, light, clarity(haze.a))); }
