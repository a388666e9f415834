# Empty compiler generated dependencies file for startup.
# This may be replaced when dependencies are built.
