"""A shop pane with dust along its edges. The texture's alpha is how much of the view it takes."""
import bpy
import numpy as np
from assets.props._prop import save
from kit import bake
from kit.sdf import F, clouds, noise, step

WIDTH, HEIGHT, TEXELS = 1.6, 2.0, 256
bake.clear()
mesh = bpy.data.meshes.new("GlassPane")
CORNERS = ((0, 0), (1, 0), (1, 1), (0, 1))
mesh.from_pydata([((u - .5) * WIDTH, y, v * HEIGHT) for y in (-.004, .004) for u, v in CORNERS], [], [(0, 1, 2, 3), (7, 6, 5, 4)])
mesh.uv_layers.new().data.foreach_set("uv", np.ravel(CORNERS + CORNERS[::-1]).astype(F))
pane = bpy.data.objects.new("GlassPane", mesh)
bpy.context.collection.objects.link(pane)

v, u = np.mgrid[:TEXELS, :TEXELS].reshape(2, -1).astype(F) / TEXELS
place = np.stack([u, v, u * 0])
from_edge = np.minimum.reduce([u, 1 - u, v * .5, 1 - v])
dust = step(.12, 0, from_edge + clouds(place, .2, 1) * .03) * .5 + step(.4, 2, noise(place, .02, 2, (1, 14, 1))) * .15
image = bpy.data.images.new("GlassPane", TEXELS, TEXELS, alpha=True)
image.pixels.foreach_set(np.stack([.50 - dust * .1, .60 - dust * .3, .64 - dust * .5, .22 + dust], 1).astype(F).ravel())
image.pack()
material = bake.material(pane, image, rough=.1)
nodes = material.node_tree.nodes
material.blend_method = "BLEND"
material.node_tree.links.new(nodes["Image Texture"].outputs["Alpha"], nodes["Principled BSDF"].inputs["Alpha"])
save("GlassPane", images="AUTO")
