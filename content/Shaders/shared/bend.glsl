// The texture of the air keeps a bend as shares of three directions, so that overlapping bends add up and black is none.
const float MaxBend = 0.08;   // of the image's height
const float AirGlint = 5.0;   // bent air catches a little light
const vec2 BendA = vec2(0, 1), BendB = vec2(0.8660254, -0.5), BendC = vec2(-0.8660254, -0.5);

vec3 encodeBend(vec2 bend)
{
    vec3 shares = vec3(dot(bend, BendA), dot(bend, BendB), dot(bend, BendC)) * (2.0 / 3.0 / MaxBend);
    return shares - min(shares.x, min(shares.y, shares.z));
}

vec2 decodeBend(vec3 shares) { return (BendA * shares.x + BendB * shares.y + BendC * shares.z) * MaxBend; }
