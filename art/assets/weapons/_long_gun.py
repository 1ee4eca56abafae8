"""How rifles and shotguns are held, fired and fed. Their origin is on the bore, above the trigger."""
from kit.hand import Grip
from kit.viewmodel import STILL, Clip

RIGHT_ELBOW, LEFT_ELBOW = (.17, -.40, -.24), (-.30, -.02, -.25)
AHEAD = (0, 1, 0)
RUNNING = ((.13, .38, -.125), (-4, -14, 38))


def fore_grip(solid, y, bottom, half_width, on="body"):
    """The left hand under a fore-end, its thumb along the near side."""
    return Grip("left", (-half_width * .2, y, bottom - .001), (.84, .48, -.25), (.36, 0, .93), LEFT_ELBOW, on, solid,
                thumb=(-half_width - .007, y + .052, bottom + .046))


def trigger_and_guard(kit, top, finish):
    """Below a receiver whose underside is at the height top."""
    kit.bar([(.002, top + .002), (-.001, top - .009), (.001, top - .018), (.007, top - .024)], .007, .004, finish, "body")
    kit.bar([(.036, top + .002), (.036, top - .020), (.026, top - .030), (-.008, top - .030), (-.020, top - .020),
             (-.022, top + .002)],
            .012, .0024, finish, "body")


def magazine_change(length, ready, support, magazine, handle, stroke):
    """The left hand rocks the magazine out and a new one in, then the right works the bolt.

    magazine is where the palm takes it, handle the bolt's handle, stroke how far that travels."""
    x, y, z = handle
    holding = Grip("left", magazine, (.12, 1, .30), (1, -.1, 0), (-.20, -.20, -.32), "magazine", curl=42,
                   thumb=(-.014, magazine[1] + .004, magazine[2] + .066))
    passing = Grip("left", (-.055, .17, -.085), (.35, 1, .1), (1, -.3, .4), (-.26, -.12, -.29), curl=18)
    racking = Grip("right", (x + .026, y - .030, z - .020), (-.1, 1, .35), (-1, -.1, .2), (.26, -.22, -.20), "bolt", curl=58)
    tilted, rolled = ((-.005, .07, .066), (15, 30, 27)), ((-.030, .07, .035), (13, -38, 12))
    tracks = dict(
        body=[(0,), (.14, *tilted), (.20, (-.007, .075, .058), (13, 33, 28)), (.30, *tilted),
              (.50, (-.005, .07, .062), (14, 27, 26)), (.57, *tilted), (.60, (-.001, .07, .080), (18, 32, 27)), (.72, *rolled),
              (.79, (-.030, .05, .035), (16, -41, 13)), (.83, (-.030, .08, .030), (11, -35, 11)),
              (.95, (0, 0, -.004), (-.6, 2, 0)), (1,)],
        magazine=[(.15,), (.20, (0, .004, -.006), (17, 0, 0)), (.27, (-.02, .02, -.13), (28, 8, 0)),
                  (.35, (-.04, -.12, -.42), (5, 20, 0)), (.40, (-.04, -.12, -.42), (5, 20, 0)),
                  (.49, (-.006, .01, -.055), (22, 4, 0)), (.54, (0, .003, -.005), (16, 0, 0)),
                  (.56, (0, .003, -.005), (16, 0, 0)), (.595,)],
        bolt=[(.73,), (.785, (0, -stroke, 0)), (.80, (0, -stroke, 0)), (.82, STILL)],
        left=[(.02, support), (.08, passing), (.14, holding), (.60, holding), (.65, passing), (.71, support)],
        right=[(.63, ready), (.73, racking), (.80, racking), (.93, ready)])
    return Clip(length, **{name: [(share * length, *key) for share, *key in keys] for name, keys in tracks.items()})
