#include "shared/screen"

void main() { result = graded(sampleScreen(uv)); }
