// A pane down which blood runs. What is behind it is seen through the film, bent by its slopes.
#pragma blend alpha
#include "shared/screen"

uniform float _Seconds = 0;
uniform float _Thickness = 1;
uniform vec3 _Color = vec3(1, 0.02, 0.015);

const float Slope = 0.004;

// A rounded bead, 1 in its middle.
float bead(float distance, float size)
{
    float inside = clamp(1.0 - distance * distance / (size * size), 0.0, 1.0);
    return inside * (2.0 - inside);
}

// The thickness of the film: what clings to the upper edge, runs that end in a heavy drop, and splashes.
float film(vec2 at)
{
    float run = 1.0 - exp(-_Seconds * 0.45), edge = (0.03 + 0.11 * clouds(vec2(at.x * 6.0, 3.0))) * run;
    float thick = smoothstep(edge, edge * 0.3, at.y) * 0.8;
    for (int layer = 0; layer < 2; layer++)
    {
        float columns = layer == 0 ? 6.0 : 11.0, home = floor(at.x * columns), seed = random(vec2(home, layer + 3));
        float end = run * (0.1 + seed * seed), beyond = at.y - end;
        float sway = (clouds(vec2(home * 3.1, at.y * 6.0)) - 0.5) * 0.16;
        float aside = at.x * columns - home - 0.35 - 0.3 * random(vec2(home, layer + 8)) + sway;
        float size = (0.07 + 0.06 * seed) * (1.0 + 0.7 * smoothstep(-0.14, 0.0, beyond)) + 0.2 * exp(-at.y * 22.0);
        float drop = bead(length(vec2(aside, max(beyond, 0.0) * columns)), size);
        thick = max(thick, drop * (0.6 + 0.4 * smoothstep(-0.2, 0.0, beyond)));
    }

    vec2 cell = vec2(at.x * 9.0, at.y * 6.0), corner = floor(cell);
    vec2 from = cell - corner - 0.3 - 0.4 * vec2(random(corner), random(corner + 9.0));
    float splash = bead(length(from * vec2(1.0, 1.3)), 0.04 + 0.13 * random(corner + 5.0)) * step(0.6, random(corner + 17.0));
    return max(thick, splash * 0.7 * run) * _Thickness;
}

void main()
{
    vec2 at = fromCenter(uv) * 0.5 + vec2(3, 0.5);
    float thick = film(at);
    vec2 slope = vec2(film(at + vec2(Slope, 0)), film(at + vec2(0, Slope))) - thick;
    vec3 behind = sampleScreen(uv - slope * 0.16);
    vec3 seen = behind * exp(-thick * mix(vec3(5.8), vec3(1.3), _Color)) + 0.2 * _Color * thick;
    float shine = smoothstep(0.04, 0.16, slope.x + slope.y) * smoothstep(0.35, 0.75, thick) * 0.3;
    result = vec4(seen + shine, smoothstep(0.02, 0.12, thick));
}
