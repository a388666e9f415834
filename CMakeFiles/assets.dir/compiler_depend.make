# Empty custom commands generated dependencies file for assets.
# This may be replaced when dependencies are built.
