from kit.photographs import RANGE, Shot, on_range, publish

publish({
    "learn_0": Shot(RANGE, (5.4, 2.3, -1), 88, 5, [], on_range(
        RangeTarget=[(11, 0, .6), (16, 0, -3.4), (21, 0, 2.6)],
        WineBottle=[(13, 1.75, z) for z in (4.2, 5, 5.8, -4.4, -5.2)])),
    "learn_1": Shot(RANGE, (15, 2.6, -2), 84, 5, [], on_range(
        RangeTarget=[(23, 0, z) for z in (-6, -2.6, .8, 4.2)] + [(33, 0, z) for z in (-3, 3)], Stone=[(30, 4, -1)])),
    "learn_2": Shot(RANGE, (8.6, 2.7, 4), 96, 3, [], on_range(
        WineBottle=[(13, 1.75, z) for z in (4, 4.6, 5.2, 5.8, 6.4)], RangeTarget=[(15, 0, 1.6), (15.4, 0, .1)],
        Stone=[(18, 4, 4)])),
    "learn_3": Shot(RANGE, (30, 2.4, 3), 95, 4, [], on_range(
        RangeDisc=[(37, 0, 1.6)], RangeTarget=[(52, 0, 4), (47, 0, -1.4)],
        WineBottle=[(36, 1.75, z) for z in (4.4, 5.4, 6.4)])),
    "learn_4": Shot(RANGE, (6, 3, 0), 91, 4, [], on_range(
        RangeTarget=[(13 + abs(z) * .4, 0, z) for z in (-4.5, -3, -1.5, 0, 1.5, 3, 4.5)], StoneRed=[(18, 4, -2)],
        Stone=[(18, 4, 3)])),
}, in_list=False)
