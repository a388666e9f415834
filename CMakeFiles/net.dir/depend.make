# Empty dependencies file for net.
# This may be replaced when dependencies are built.
