// Depth only, for the shadow map.
#pragma vertex unlit
#pragma cull off

void main() { }
