"""What helicopter and pickup share: seats, whoever sits there, and a model whose small things are left out far away."""
import bmesh
import bpy
from assets.props._prop import save
from kit import paths
from kit.finishes import CANVAS, GLASS, PLASTIC, POLYMER
from kit.glb import Glb
from kit.surface import Surface

PANE = {"baseColorFactor": [.02, .03, .04, .42], "roughnessFactor": .1, "metallicFactor": 0}
PANES, WINDOW = "Panes", GLASS.tinted(.1, .13, .16)
LEATHER, JACKET, SKIN = POLYMER.shaded(.8), CANVAS.tinted(.24, .26, .2), PLASTIC.tinted(.5, .36, .28)


def seat(kit, x, y, floor, finish=LEATHER, headrest=True):
    """Its back is at y; whoever sits there looks towards -y."""
    kit.box((x - .24, y - .50, floor + .22), (x + .24, y, floor + .36), finish, bevel=.04, steps=2)
    back = [(y - .08, floor + .3), (y + .03, floor + .92, .05), (y + .12, floor + .92, .05), (y + .05, floor + .28)]
    kit.plate(back, x - .23, x + .23, finish, bevel=.03)
    if headrest:
        kit.box((x - .13, y + .03, floor + .95), (x + .13, y + .11, floor + 1.12), finish, bevel=.03)
    kit.box((x - .2, y - .42, floor), (x + .2, y - .06, floor + .22), POLYMER.shaded(.6), bevel=0)


def driver(kit, x, y, floor, headwear, reach=.55):
    """Sits on a seat, his hands that far ahead."""
    kit.loft("z", [(floor + .34, y - .26, y, .17), (floor + .6, y - .27, y - .02, .19), (floor + .84, y - .24, y - .02, .22),
                   (floor + .92, y - .19, y - .06, .09)], JACKET, bevel=0, sides=10, between=1).move((x, 0, 0))
    kit.tube((x, y - .13, floor + .88), (x, y - .14, floor + 1), .055, SKIN, sides=8)
    kit.loft("z", [(floor + .95, y - .22, y - .08, .05), (floor + 1.02, y - .25, y - .04, .085),
                   (floor + 1.14, y - .25, y - .02, .09),
                   (floor + 1.2, y - .19, y - .07, .05)], SKIN, bevel=0, sides=10, between=1).move((x, 0, 0))
    kit.loft("z", [(floor + 1.04, y - .2, y + .01, .1), (floor + 1.14, y - .27, y + .02, .115),
                   (floor + 1.23, y - .22, y - .01, .09),
                   (floor + 1.26, y - .15, y - .08, .03)], headwear, bevel=0, sides=10).move((x, 0, 0))
    for side in (-1, 1):
        elbow = x + side * .27, y - .3, floor + .58
        kit.tube((x + side * .2, y - .13, floor + .82), elbow, .055, JACKET, sides=7)
        kit.tube(elbow, (x + side * .14, y - reach, floor + .62), .045, JACKET, sides=7)
        kit.tube((x + side * .1, y - .2, floor + .42), (x + side * .14, y - .62, floor + .44), .08, JACKET.shaded(.8), sides=7)


def write(kit, marks=(), scale=10, density=None, details=None):
    """details: the groups that are meshes of their own, with the thickness below which they aren't drawn. The group PANES
    becomes transparent."""
    surface = Surface(kit.build(), 1024, scale, density=density)
    surface.dress(marks)
    details = details or {}
    for group in (*details, PANES):
        _separate(surface.ob, group)
    save(kit.name)
    _finish(paths.content(f"Models/Props/{kit.name}.glb"), details)


def _separate(ob, name):
    """Moves a vertex group into an object of that name."""
    group = ob.vertex_groups.get(name)
    if group is None:
        return
    part = ob.copy()
    part.data, part.name = ob.data.copy(), name
    part.data.name = name
    bpy.context.collection.objects.link(part)
    for target, inside in ((part, True), (ob, False)):
        mesh = bmesh.new()
        mesh.from_mesh(target.data)
        weights = mesh.verts.layers.deform.active
        doomed = [vertex for vertex in mesh.verts if (group.index in vertex[weights]) != inside]
        bmesh.ops.delete(mesh, geom=doomed, context="VERTS")
        mesh.to_mesh(target.data)
        mesh.free()


def _finish(path, details):
    model = Glb.read(path)
    for node in model.json["nodes"]:
        if node["name"] in details:
            node["extras"] = {"detailSize": details[node["name"]]}
        if node["name"] == PANES:
            model.json["materials"].append({"name": PANES, "alphaMode": "BLEND", "pbrMetallicRoughness": PANE})
            for part in model.json["meshes"][node["mesh"]]["primitives"]:
                part["material"] = len(model.json["materials"]) - 1
    model.save(path)
