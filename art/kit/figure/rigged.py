"""Model and clip files that begin with a skeleton.

Blender's exporter would give every bone a roll and every clip the bone lengths of one body. Here bones keep the
axes of the skeleton, and a clip holds only rotations and the position of the pelvis, so it fits every build.
"""
from ..glb import BLENDER, Glb


class RiggedModel(Glb):
    def __init__(self, skeleton):
        super().__init__(BLENDER)
        self.skeleton, self.bones = skeleton, {None: self.node(skeleton.root)}
        for name, bone in skeleton.items():
            self.bones[name] = self.node(f"{skeleton.root} {name}", parent=self.bones[bone.parent], position=bone.offset,
                                         rotation=bone.bind)

    def joint_above(self, bone, name):
        """Puts a joint of that name where the bone is, for the game to turn: what the clips do goes on below it."""
        nodes, carried = self.json["nodes"], self.bones[bone]
        parent = next(node for node in nodes if carried in node.get("children", []))
        joint = {"name": name, "children": [carried], "translation": nodes[carried].pop("translation")}
        parent["children"][parent["children"].index(carried)] = len(nodes)
        nodes.append(joint)

    def dress(self, name, albedo, normal_map, emission):
        """The one skin and material that all meshes of the file use."""
        self.skin({self.bones[bone]: pose for bone, pose in self.skeleton.bind_pose().items()})
        self.material(name, self.texture(albedo, quality=82), self.texture(normal_map), emission=self.texture(emission),
                      roughness=.7)

    def mesh(self, name, positions, normals, uvs, weights, triangles):
        """uvs count from the bottom, as in Blender; weights has a column for each bone."""
        part = self.primitive(positions, triangles, normals, uvs * (1, -1) + (0, 1), weights=weights, material=0)
        self.node(name, [part], skin=0)

    def pose_clip(self, name, times, pelvis, rotations):
        """pelvis: its position at each time; rotations: bone -> its local rotations at these times."""
        self.clip(name, times, {self.bones["Pelvis"]: pelvis}, {self.bones[bone]: turns for bone, turns in rotations.items()})
