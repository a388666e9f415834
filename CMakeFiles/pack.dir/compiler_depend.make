# Empty compiler generated dependencies file for pack.
# This may be replaced when dependencies are built.
