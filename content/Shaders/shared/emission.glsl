// Light that the surface itself gives off.
uniform sampler2D _EmissionMap;
uniform vec3 _Emission = vec3(0);

vec3 emission()
{
#ifdef HAS_EmissionMap
    return _Emission * toLinear(texture(_EmissionMap, uv).rgb);
#else
    return _Emission;
#endif
}
