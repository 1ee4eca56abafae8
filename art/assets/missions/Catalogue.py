"""The catalogue of all missions, from one table.

A list of a map has the scores that its missions recommend, what they pay at first, and their stars less one. A mission's
script is named by its map, the number of the list and its own.
"""
import json
from dataclasses import dataclass
from itertools import takewhile
from pathlib import Path
from xml.etree import ElementTree

from kit import paths


BUNDLES = paths.ROOT / "content/bundles"
TOWN_ENDS = 521


@dataclass
class List:
    kind: int
    scores: list
    pays: list
    stars: list
    divisors: list = None  # of the player's damage; by default those of divisor_at

    def missions(self, names, scripts):
        """Up to the first that isn't written."""
        rows = zip(names, self.scores, self.pays, self.stars, self.divisors or map(divisor_at, self.scores), strict=True)
        for name, score, pay, stars, divisor in takewhile(lambda row: (BUNDLES / scripts / f"{row[0]}.xml").exists(), rows):
            yield {"configureName": name, "descriptionkey": name, "baseReward": pay, "hardness": stars,
                   "_recommandWeaponScore": score * 1000, "_weaponDamageReduce": round(divisor * 1000)}


def bundles(missions, scripts):
    """The levels in which they play, and the scripts."""
    levels = {ElementTree.parse(BUNDLES / scripts / f"{mission['configureName']}.xml").findtext("H/M") for mission in missions}
    return ",".join([*("_Scene" + level for level in sorted(levels)), scripts])


def divisor_at(score):
    """A weapon that just meets the score does 181 a second with hits on the body, at the end of the game 140: two common zombies
    fall, and then one and a half.

    Half of the levels that a weapon can have give it 15 points, but no damage. The town was balanced without them."""
    levels = 15 if score > TOWN_ENDS else 0
    return 10 * 2 ** ((score - levels - 106) / 100) / (188 - score / 45)


def marksman_divisor_at(score):
    """By which a round of the AWP does 300 and one of the M21 140, once they meet the score."""
    return 0.0455 * 2 ** ((score + 194) / 100)


def story(scores, pays, first_stars=1, crowds={}):
    """crowds: the factor on what a weapon does, above 1 where more of them come at once than elsewhere in the area."""
    return List(0, scores, pays, [first_stars + i * 4 // len(scores) for i in range(len(scores))],
                [divisor_at(score) / crowds.get(i, 1) for i, score in enumerate(scores)])


def money(pay, score, divisor, crowds={}):
    """The first round of an area's money missions; the game itself raises what they ask and pay from then on."""
    return List(1, [score] * 3, [pay] * 3, [1, 2, 2], [divisor / crowds.get(i, 1) for i in range(3)])


def boss(score, pay, endurance):
    """It pays a good part of a weapon for the next area.

    endurance: a weapon does so many times less to him than in a story mission; most would fall before they have shown what they
    can do."""
    return List(3, [score], [pay], [4], [endurance * divisor_at(score)])


MARKSMAN = [384, 400, 420, 445, 470, 500, 530, 565, 610, 650]

# An area's first missions ask for no more than its players bring along. What they save there pays for the weapon that the later ones want.
MAPS = [
    ("Town", {
        "mainLine": story([300, 300, 300, 320, 340, 360, 380, 400, 425, 450, 480, 510],
                          [300, 310, 320, 330, 345, 360, 375, 390, 405, 420, 435, 450], first_stars=0,
                          crowds={1: .83, 3: 1.42, 4: 1.15, 5: .95, 6: 1.33, 8: 1.6, 10: 1, 11: 1.35}),
        "boss": boss(TOWN_ENDS, 2500, 1.2),
        "moneyEasy": money(230, 400, .8, crowds={0: 1.7, 2: 1.2}),
        "sniper": List(5, MARKSMAN, [12, 16, 20, 26, 34, 44, 80, 300, 300, 400], [0, 0, 1, 1, 2, 2, 2, 3, 3, 4],
                       [*map(marksman_divisor_at, MARKSMAN)])}),
    ("Siege", {
        "mainLine": story([530, 560, 595, 630, 665, 700, 740, 780, 815, 845, 875, 895],
                          [470, 490, 510, 530, 550, 575, 600, 630, 660, 690, 715, 740],
                          crowds={0: .69, 1: .58, 2: .72, 3: .87, 4: .92, 5: .78, 6: .63, 7: 1, 8: 1.5, 9: .84, 10: 1.1, 11: .95}),
        "boss": boss(906, 6800, 2.2),
        "moneyEasy": money(350, 600, 3.5, crowds={0: 1.9, 1: 1.6, 2: 1.1})}),
    ("Sewer", {
        "mainLine": story([925, 945, 960, 962, 965, 1050, 1075, 1100, 1120, 1140, 1160, 1180],
                          [780, 840, 900, 960, 1020, 1090, 1160, 1240, 1320, 1410, 1500, 1600],
                          crowds={0: .9, 1: .93, 2: .72, 3: 1, 4: .9, 5: 1.55, 6: .95, 7: .72, 8: 1.14, 9: 1.35, 10: 1.2, 11: .95}),
        "boss": boss(1186, 10500, 3.15),
        "moneyEasy": money(510, 950, 30)}),
    ("Laboratory", {
        "mainLine": story([1186, 1186, 1187, 1187, 1187, 1187, 1280, 1320, 1355, 1385, 1410, 1428],
                          [1620, 1635, 1650, 1665, 1680, 1695, 1710, 1725, 1740, 1755, 1770, 1785],
                          crowds={0: 1.25, 1: 1.25, 2: 1.03, 3: 1.1, 4: .86, 5: 1.3, 6: .76, 7: .72, 8: .92, 9: 1.15, 10: .68,
                                  11: 1.3}),
        "boss": boss(1438, 14000, .96),
        "moneyEasy": money(680, 1210, 230, crowds={0: 1.95, 2: 1.35})}),
    ("Subway", {
        "mainLine": story([1470, 1472, 1474, 1500, 1502, 1505, 1560, 1595, 1625, 1655, 1685, 1710],
                          [1780, 1800, 1825, 1855, 1890, 1935, 1995, 2070, 2160, 2260, 2370, 2490],
                          crowds={0: 1.5, 1: 1, 2: 1.45, 3: 1.1, 4: .77, 5: 1.12, 7: .6, 8: 1.84, 9: 1.08, 10: .65, 11: .75}),
        "boss": boss(1715, 25000, .8),
        "moneyEasy": money(1160, 1430, 1200)}),
    ("Ship", {
        "mainLine": story([1717, 1719, 1721, 1723, 1860, 1905, 1950, 1995, 2040, 2085, 2130, 2170],
                          [2600, 2640, 2680, 2720, 2760, 2800, 2840, 2880, 2920, 2960, 3000, 3040],
                          crowds={0: 1.45, 1: 1.3, 2: .74, 3: 1.88, 4: .9, 5: 1.4, 6: 1.35, 7: .96, 8: 1.4, 9: 1.2, 10: 1, 11: 1.2}),
        "boss": boss(2180, 28000, .95),
        "moneyEasy": money(1250, 1800, 11000, crowds={1: 1.15, 2: 1.6})}),
    ("Forbidden", {}), ("Unused7", {}), ("Unused8", {}), ("Unused9", {}),
    # These two pay gems. The cheaper of their two weapons is enough for all of a map.
    ("Island", {"mainLine": story([560, 640, 720, 800, 880, 960], [12, 14, 16, 18, 20, 25],
                          crowds={0: 1.25, 1: 1.6, 3: 1.38, 4: 1.65, 5: 1.12})}),
    ("Mine", {"mainLine": story([640, 710, 780, 850, 920, 980], [16, 18, 20, 22, 25, 30],
                               crowds={0: .6, 1: .58, 2: .9, 3: .6, 4: 1.58, 5: .56})}),
]


def table():
    for number, (area, lists) in enumerate(MAPS):
        row = {"mapName": area}
        for name, missions in lists.items():
            marksman = name == "sniper"
            scripts = "_StgDatas_Sniper" if marksman else f"_StgDatas_{number}"
            names = [f"sniper_{i:03}" if marksman else f"{area}_{missions.kind:02}_{i:02}" for i in range(len(missions.scores))]
            rows = [*missions.missions(names, scripts)]
            if rows:
                row[name] = {"datas": rows}
                if marksman:
                    row[name]["requiredBundleName"] = bundles(rows, scripts)
        everything = [mission for name in lists if name in row and name != "sniper" for mission in row[name]["datas"]]
        if everything:
            row["requiredBundleName"] = bundles(everything, f"_StgDatas_{number}")
        yield row


def written(value, indent=""):
    """JSON with a line for each mission."""
    if isinstance(value, list):
        return "[\n" + ",\n".join(indent + "  " + written(item, indent + "  ") for item in value) + f"\n{indent}]"
    if isinstance(value, dict) and any(isinstance(item, (list, dict)) for item in value.values()):
        return "{\n" + ",\n".join(f"{indent}  {json.dumps(key)}: {written(item, indent + '  ')}"
                                  for key, item in value.items()) + f"\n{indent}}}"
    return json.dumps(value)


Path(paths.content("GameData/StageData/DATA_MAP.json")).write_text(written({"dataMap": [*table()]}) + "\n")
