"""The stat sheets of all weapons but the first four, with which the first town was balanced: those are written by hand.

A row gives a weapon's score when bought and with all parts at level 5. Damage follows from that and grows by the same factor at
each level; it has to agree with how the game rates a gun (GunScore)."""
from pathlib import Path
from kit import paths

COLUMNS = ("dmg", "frate", "stable", "zoom", "clipVolume", "reloadTime", "maxBullet", "upgradeCash", "upgradeGold", "upgradeTime",
           "hitPower", "orginalAccur")
WEAPONS = """
weapon      kind     score       rate  stable  zoom  clip  reload  clips  coins   gems  hit  scatter
M1911       gun      372  560    5     60      1.2   7     1.7     14     900     9     1    9
DE          gun      545  960    3     42      1.25  8     1.9     11     6100    61    2.2  12
M93R        gun      1180 1490   15    62      1.2   32    1.8     10     26800   268   .7   17
M92F        gun      902  1246   5     70      1.1   30    2       10     24000   240   .8   18
P99         gun      1440 1760   6     95      1.3   16    1.6     16     33000   330   1.1  6
MP5         gun      365  570    15    88      1.25  30    1.9     11     1500    15    .4   16
HK416       gun      384  610    12    84      1.4   30    2.1     10     2600    26    .5   13
M4          gun      560  1000   12    90      1.35  30    2.1     10     7000    70    .5   14
Famas       gun      548  970    15    74      1.3   25    2.2     12     6600    66    .5   16
P90         gun      555  985    15    94      1.25  50    2.5     8      7500    75    .4   19
AUG         gun      900  1252   12    92      1.5   30    2.4     10     24000   240   .6   11
G36         gun      904  1245   12    86      1.5   30    2.2     10     24800   248   .6   12
MP7         gun      892  1232   15    80      1.25  40    1.8     9      22500   225   .4   17
Ghost       gun      912  1262   10    88      1.35  36    2.2     9      27000   270   .8   14
SCAR        gun      1184 1500   10    78      1.5   20    2.2     14     27600   276   .9   10
M249        gun      1180 1500   12    70      1.2   100   4       4      29300   293   .7   24
M60         gun      1440 1800   10    60      1.2   100   4.2     4      35400   354   1    26
Gatling     gun      1700 2260   20    52      1.1   200   4.4     3      59400   594   .8   30
Tommy       gun      556  1000   12    66      1.2   50    2.6     8      8000    80    .6   22
Shark       gun      896  1240   2     52      1.3   8     2.4     12     25500   255   1.6  8
SELVA       gun      1186 1504   10    90      1.2   40    2.4     9      29300   293   .5   18
Dragon      gun      1446 1780   10    72      1.3   40    2.4     9      36600   366   .9   14
Death       gun      1706 2250   6.6   78      1.1   36    2       12     61400   614   1.2  14
Swift       gun      556  985    1     60      2     8     2.4     8      7700    77    1.2  4
Elune       gun      1700 2240   1     66      1.6   10    2.4     8      60400   604   1.8  3
MGL-140     launcher 900  1250   1.6   40      1.2   6     3       6      27000   270   2    14
Baton       gun      0    0      1.6   50     1.1   1    1       1      0       0     0    1
FN          shotgun  398  612    1.2   50      1.1   7     .5      7      2700    27    .9   28
SPAS12      shotgun  548  965    1.5   46      1.1   8     .55     6      7300    73    1    30
Xm1014      shotgun  898  1240   3     42      1.1   7     .5      7      24800   248   .9   32
KSG         shotgun  1445 1775   1.2   56      1.1   14    .45     4      34200   342   1.2  26
UTS15       shotgun  1450 1785   1.5   50      1.1   15    .5      4      35400   354   1.2  29
3Crown      clip     902  1245     2     44      1.1   3     2.4     20     26200   262   1.1  24
MadMax      clip     1182 1498     2     40      1.1   8     2.8     10     28400   284   1.1  34
Cakra       clip     1192 1512     2.5   54      1.1   10    2.4     9      30000   300   1    27
LeeEnfield  sniper   430  570    .8    35      4     10    3       5      24      6     2.5  16
AWP         sniper   500  680    .75   30      6     5     3.2     6      300     40    3    25
MSR         sniper   600  780    .8    36      6.5   7     3       5      520     64    3    22
M82A1       sniper   680  860    1     22      7     10    3.4     4      760     90    3.6  30
"""
AMMO_SHARE = .58                            # of the damage that parts add; the rest is the barrel's
PART_PRICES, SILVER_PRICES = (.015, .030, .053, .083, .120), (1, 2, 4, 6, 9)
SECONDS = (60, 300, 900, 1800, 3600)
DOUBLING, LEVELS = 100, 6                   # points for twice the damage, and for a level of all six parts


def damage(kind, score, level, rate, clip, reload):
    """What a shot must do for a score."""
    if kind == "shotgun":
        return 2 ** ((score - 106 - LEVELS * level) / DOUBLING) * (1 / rate + reload) / .4
    if kind == "clip":                      # a shotgun with a magazine
        return 2 ** ((score - 106 - LEVELS * level) / DOUBLING) * (1 / rate + reload / clip) / .4
    if kind == "sniper":                    # its scope does not count
        return 10 * 2 ** ((score + 194 - (LEVELS - 1) * level) / DOUBLING) * (1 / rate + reload / (clip * 20))
    if kind == "launcher":                  # its blast counts
        score -= 200
    return 10 * 2 ** ((score - 106 - LEVELS * level) / DOUBLING) * (1 / rate + reload / clip)


def sheet(name, kind, *numbers):
    first, last, rate, stable, zoom, clip, reload, clips, coins, gems, hit, scatter = map(float, numbers)
    bought = _significant(damage(kind, first, 0, rate, clip, reload))
    yield name, "base", bought, rate, stable, zoom, clip, reload, clip * clips, coins, gems, 0, hit, scatter
    for level in range(1, 6):
        rounds, faster = max(1 + level // 2, round(clip * .1 * level)), reload * .04 * level
        more = damage(kind, first + (last - first) * level / 5, level, rate, clip + rounds, reload - faster) - bought
        price = SILVER_PRICES[level - 1] if kind == "sniper" else round(coins * PART_PRICES[level - 1], -1)
        cost = price, -(-price // 100), SECONDS[level - 1], 0
        for part, gains in {"stock": {"stable": stable * .08 * level}, "ammo": {"dmg": more * AMMO_SHARE},
                            "barrel": {"dmg": more * (1 - AMMO_SHARE), "orginalAccur": -scatter * .04 * level},
                            "muzzle": {"stable": stable * .06 * level, "orginalAccur": -scatter * .05 * level},
                            "scope": {"zoom": (.5 if kind == "sniper" else .1) * level},
                            "clip": {"clipVolume": rounds, "reloadTime": -faster,
                                     "maxBullet": clip * clips // 10 * level}}.items():
            line = dict.fromkeys(COLUMNS, 0) | dict(zip(COLUMNS[7:11], cost)) | gains
            yield name, f"{part} {level}", *line.values()


def _significant(value):
    return float(f"{value:.3g}")


def _written(cell):
    return cell if isinstance(cell, str) else f"{round(cell, 3) + 0:g}"


for row in WEAPONS.strip().splitlines()[1:]:
    name = row.split()[0]
    lines = [("weapon", "line", *COLUMNS), *sheet(*row.split())]
    Path(paths.content(f"bundles/{name}/{name}_Data.tsv")).write_text(
        "".join("\t".join(map(_written, line)) + "\n" for line in lines))
