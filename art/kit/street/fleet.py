"""The wrecks that stand in all streets. Levels share their texture."""
import numpy as np

from ..level.atlas import Atlas
from .liveries import Livery, burnt
from .vehicles import BUS, LORRY_CAB, SALOON, VAN

GREEN_CAR = Livery("green", SALOON, "#4a6266", rust=.2)
RED_CAR = Livery("red", SALOON, "#7a342c", fineness=1.12)
TAXI = Livery("taxi", SALOON, "#b08e36", words="TAXI")
POLICE_CAR = Livery("police", SALOON, "#a8acac", "#1e3050", "POLICE", "#e0e0dc", rust=-.6)
BURNT_CAR = burnt(RED_CAR)
AMBULANCE = Livery("ambulance", VAN, "#bcbcb4", "#b42c20", "AMBULANCE", "#f0ece0", rust=-.5)
BLUE_VAN = Livery("van", VAN, "#587090", words="PARCELS", ink="#d0ccc0", rust=.2, fineness=1.36)
CITY_BUS = Livery("bus", BUS, "#b8b4a0", "#2c6a60", "CITY TRANSIT", "#d8d4c4")
ARMY_CAB = Livery("army", LORRY_CAB, "#565e42", rust=-.3)
LIVERIES = (GREEN_CAR, RED_CAR, TAXI, POLICE_CAR, BURNT_CAR, AMBULANCE, BLUE_VAN, CITY_BUS, ARMY_CAB)


def atlas():
    return Atlas({name: pixels for livery in LIVERIES for name, pixels in livery.sprites().items()}, "Levels/vehicles.jpg")


def gloss(points):
    """Car paint is alike everywhere."""
    return np.full(len(points), .42)
