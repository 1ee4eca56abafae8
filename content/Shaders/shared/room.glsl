// Reflections of the four walls of a room (a parallax-corrected box) and of the sky above.
uniform sampler2D reflectionMap;                  // four bands for each room: its walls at +z, -z, +x and -x
uniform vec4 _RoomLow = vec4(-100, 0, -100, 0);   // a corner of the room, and its number
uniform vec4 _RoomHigh = vec4(100, 26, 100, 1);   // the opposite corner, and the number of rooms

vec3 reflectedRoom(vec3 direction)
{
    vec2 corner = mix(_RoomLow.xz, _RoomHigh.xz, step(0.0, direction.xz));
    vec2 distances = abs(corner - worldPosition.xz) / max(abs(direction.xz), 1e-3);
    bool alongX = distances.x < distances.y;
    vec3 hit = worldPosition + direction * min(distances.x, distances.y);
    hit = clamp((hit - _RoomLow.xyz) / (_RoomHigh.xyz - _RoomLow.xyz), 0.02, 0.98);
    float wall = alongX ? (direction.x > 0.0 ? 2.0 : 3.0) : (direction.z > 0.0 ? 0.0 : 1.0);
    float band = (_RoomLow.w * 4.0 + wall + 1.0 - hit.y) / (_RoomHigh.w * 4.0);
    vec4 reflected = textureLod(reflectionMap, vec2(alongX ? hit.z : hit.x, band), 0.0);

    float glow = max(dot(direction, sunDirection), 0.0);
    glow *= glow;
    vec3 sky = fog * 1.3 + sun * (glow * glow * smoothstep(0.02, 0.2, direction.y));
    return sky * (1.0 - reflected.a) + toLinear(reflected.rgb) * bakedRange;
}
