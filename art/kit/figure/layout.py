"""How a figure's texture is shared out. Every head keeps to a strip at the top, so the same mask hides any of them."""
TEXTURE_SIZE = 1024
HEAD_ROWS, MARGIN = 352, 8
HEAD_SHARE = HEAD_ROWS / TEXTURE_SIZE

# Left, bottom, width and height in texels.
BODY_RECTANGLE = (0, 0, TEXTURE_SIZE, TEXTURE_SIZE - HEAD_ROWS - MARGIN)
HEAD_RECTANGLE = (0, TEXTURE_SIZE - HEAD_ROWS + MARGIN, TEXTURE_SIZE, HEAD_ROWS - MARGIN)

# Some figures have a third part. It gets a strip below the body, which a mask can hide too.
STRIP_ROWS = 168
STRIP = (0, 0, TEXTURE_SIZE, STRIP_ROWS - MARGIN)
BODY_ABOVE_STRIP = (0, STRIP_ROWS, TEXTURE_SIZE, TEXTURE_SIZE - HEAD_ROWS - MARGIN - STRIP_ROWS)
SHORT_STRIP = (0, 0, 312, STRIP[3])
REST_OF_STRIP = (320, 0, TEXTURE_SIZE - 320, STRIP[3])
