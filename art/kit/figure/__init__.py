"""People, living or dead: one skeleton, bodies and clothes as distance fields, and the solver that poses them."""
