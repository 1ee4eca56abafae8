float random(vec2 cell) { return fract(sin(dot(cell, vec2(12.9898, 78.233))) * 43758.5453); }

// Soft clouds from 0 to 1, one to a cell.
float clouds(vec2 at)
{
    vec2 cell = floor(at), within = at - cell;
    within *= within * (3.0 - 2.0 * within);
    float upper = mix(random(cell), random(cell + vec2(1, 0)), within.x);
    return mix(upper, mix(random(cell + vec2(0, 1)), random(cell + vec2(1, 1)), within.x), within.y);
}
