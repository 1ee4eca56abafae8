"""The stat sheets of all weapons but the first four, with which the first town was balanced: those are written by hand.

A row gives a weapon's score when bought and with all parts at level 5. Damage follows from that and grows by the same factor at
each level; it has to agree with how the game rates a gun (GunScore)."""
from pathlib import Path
from kit import paths

COLUMNS = ("dmg", "frate", "stable", "zoom", "clipVolume", "reloadTime", "maxBullet", "upgradeCash", "upgradeGold", "upgradeTime",
           "hitPower", "orginalAccur")
WEAPONS = """
weapon      kind     score       rate  stable  zoom  clip  reload  coins   gems  hit  scatter
M1911       gun      372  560    5     60      1.2   7     2       900     9      1    9
DE          gun      545  960    3     34      1.2   7     2.1     8400    84    2.2  16
M93R        gun      1180 1545   10   110     1.2   28    2       27100   271   .9   11
M92F        gun      902  1286   5     70      1.1   30    2       22200   222   .8   18
P99         gun      1485 1800   6     95      1.3   16    1.6     32400   324   1.1  6
MP5         gun      365  570    12    108     1.35  30    2.3     1500    15    .5   10
HK416       gun      384  610    12    84      1.4   30    2.1     2600    26    .5   13
M4          gun      560  1000   12    106     1.4   30    2.1     9600    96    .6   10
Famas       gun      548  970    9.5   100     1.45  25    2       9100    91    .8   9
P90         gun      555  985    13    112     1.3   50    3.5     10400   104    .5   13
AUG         gun      900  1292   10.5  108     1.5   36    2.3     22200   222   .7   8
G36         gun      904  1285   12    86      1.5   30    2.2     23100   231   .6   12
MP7         gun      892  1272   12    114     1.3   40    2.6     20900   209   .5   12
Ghost       gun      912  1302   11    84      1.35  36    2.8     25100   251   .7   14
SCAR        gun      1184 1555  9.5   88      1.5   22    2.2     27500   275   .9   9
M249        gun      1180 1555   8.5   112     1.25  50    2.6     27800   278   1.2  10
M60         gun      1485 1840   10    85      1.2   100   5       33500   335    1    26
Gatling     gun      1700 2260   10   220     1.1   80    2.4     56000   560   2    8
Tommy       gun      556  1000   12    66      1.2   50    2.6     7800    78    .6   22
Shark       gun      896  1280   3     64      1.3   12    2.4     23700   237   1.6  8
SELVA       gun      1186 1559   10    90      1.2   40    3.2     29700   297   .5   18
Dragon      gun      1490 1820   10    72      1.3   40    3.4     34800   348   .9   14
Death       gun      1706 2250   8     78      1.1   36    2       58000   580    1.2  14
Swift       gun      556  985    1.45   60      2     10    2.2     7300    73    1.2  4
Elune       gun      1700 2240   2      66      1.6   14    1.8     57000   570    1.8  3
MGL-140     launcher 1430 1770   1.2   40      1.2   6     3.5     34000   340   2    14
Baton       melee    0    0      1.6   50      1.1   1     1       0       0     0    1
FN          shotgun  398  612    .95   44      1.1   7     .6      2700    27    .9   28
SPAS12      shotgun  548  965    .9    40      1.1   8     1.15    10100   101    1    30
Xm1014      shotgun  898  1280   1.2   42      1.1   7     .95     23100   231   .9   32
UTS15       shotgun  1492 1825   1     50      1.1   11    .9      33500   335   1.2  29
KSG         shotgun  1702 2245   1     56      1.1   10    .8      55500   555   1.2  26
3Crown      clip     902  1285   2     44      1.1   3     2.9     24400   244   1.1  24
MadMax      clip     1182 1553   2     40      1.1   8     2.8     27700   277   1.1  34
Cakra       clip     1192 1567   2.5   54      1.1   10    2.4     28000   280    1    27
LeeEnfield  sniper   430  570    1.04  35      4     10    2.6     24      6     2.5  16
AWP         sniper   500  680    1.04  30      6     10    2.6     300     40    3    25
MSR         sniper   600  780    1.04  36      6.5   10    2.6     520     64    3    22
M82A1       sniper   680  860    1.1   22      7     10    3.2     760     90    3.6  30
"""
ONLY_IN_PACKAGES = "MGL-140", "SELVA"       # no coins or gems buy them, only their parts
AMMO_SHARE = .58                            # of the damage that parts add; the rest is the barrel's
PART_PRICES, SILVER_PRICES = (.030, .070, .14, .24, .35), (1, 2, 4, 6, 9)
SECONDS = (30, 90, 240, 600, 1200)
GEMS_FOR_WAITS = 2, 2, 4, 10, 10            # at once never costs less than coins and then ending the wait
SUPPLY = {"sniper": (0, 50), "launcher": (0, 90), "melee": (0, 1)}
USUAL_SUPPLY = 65, 60                       # a weapon carries enough for so many seconds of fire and reloads, and so many rounds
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


def clips_carried(kind, rate, clip, reload):
    seconds, rounds = SUPPLY.get(kind, USUAL_SUPPLY)
    return round(max(seconds / (clip / rate + reload * (clip if kind == "shotgun" else 1)), rounds / clip))


def sheet(name, kind, *numbers):
    first, last, rate, stable, zoom, clip, reload, coins, gems, hit, scatter = map(float, numbers)
    clips = clips_carried(kind, rate, clip, reload)
    bought = _significant(damage(kind, first, 0, rate, clip, reload))
    prices = (0, 0) if name in ONLY_IN_PACKAGES else (coins, gems)
    yield name, "base", bought, rate, stable, zoom, clip, reload, clip * clips, *prices, 0, hit, scatter
    for level in range(1, 6):
        rounds, faster = max(1 + level // 2, round(clip * .1 * level)), reload * .04 * level
        more = damage(kind, first + (last - first) * level / 5, level, rate, clip + rounds, reload - faster) - bought
        price = SILVER_PRICES[level - 1] if kind == "sniper" else round(coins * PART_PRICES[level - 1], -1)
        cost = price, -(-price // 100) + GEMS_FOR_WAITS[level - 1], SECONDS[level - 1], 0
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
