# Empty compiler generated dependencies file for play.
# This may be replaced when dependencies are built.
