"""Drawn maps: a modelled place, seen from above and inked over."""
