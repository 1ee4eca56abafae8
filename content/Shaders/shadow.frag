// Depth only, as the sun sees it.
#pragma vertex unlit
#pragma cull off

void main() { }
