"""The town behind the first screens. The title and the agreement stand in the middle, the mission list on the left."""
from kit.photographs import BACKDROP, DUSK, Extra, Shot, crowd, framed, graded, save

TITLE = Shot(DUSK, (66, 2.2, -0.5), 88, 7, [
    Extra("mswalker_grey", 4.4, 2.45, "Walk2"), Extra("fswoman_coat", 8, -4.3, "Walk2"), *crowd(9, (13, 34), (-4, 4))])

save(framed(graded(TITLE.take(), BACKDROP)), "UI/Backdrop")
