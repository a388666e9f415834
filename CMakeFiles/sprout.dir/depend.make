# Empty dependencies file for sprout.
# This may be replaced when dependencies are built.
