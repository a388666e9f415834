# Empty compiler generated dependencies file for backend.
# This may be replaced when dependencies are built.
