# Empty compiler generated dependencies file for writing.
# This may be replaced when dependencies are built.
