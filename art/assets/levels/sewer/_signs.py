"""The words on the sewer's walls."""
from kit.street.sprites import sign


def sprites():
    return {
        "trunk": sign("TRUNK SEWER 4", "#24382c", "#c8d0a8", size=(360, 56)),
        "basins": sign("SETTLING BASINS", "#24382c", "#c8d0a8", size=(360, 56)),
        "pumps": sign("PUMP HALL", "#24382c", "#c8d0a8", size=(280, 56)),
        "gas": sign("DANGER - GAS\nNO OPEN FLAME", "#c8a424", "#161412", size=(176, 96))}
