#include "shared/screen"

void main() { result = finished(picture(uv)); }
