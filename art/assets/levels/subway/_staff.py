"""Behind the doors that only the staff had a key to. Whoever was on duty still is."""
from kit.level import grime
from kit.level.surfaces import CONCRETE

from assets.levels.subway._plan import STAFF
from assets.levels.subway._things import STAINS, chamber, emergency_lamp, plate

FACING = {"Z": "z", "z": "Z"}


def build(site):
    for beside, wall, place, room in STAFF:
        with site.random_stream(beside.x, wall, place):
            chamber(site, room, [room.doorway(FACING[wall], place, width=2.4, height=3.8)], CONCRETE.tinted(.4))
            way = 1 if wall == "Z" else -1
            with site.at(0, room.floor, room.zs[wall == "Z"], yaw=0 if wall == "Z" else 180):
                emergency_lamp(site, place * way, 3.7, 12)
            with site.at(0, room.floor, beside.zs[wall == "Z"], yaw=0 if wall == "Z" else 180):
                plate(site, "no_entry", 1.7, .46, place * way, 4.4, .26)
            with site.at(y=room.floor):
                grime.strewn(site, grime.on_ground, (room.xs[0] + 1, room.xs[1] - 1), (room.zs[0] + 1, room.zs[1] - 1), 5,
                             *STAINS)
