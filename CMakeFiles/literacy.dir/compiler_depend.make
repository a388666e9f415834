# Empty compiler generated dependencies file for literacy.
# This may be replaced when dependencies are built.
