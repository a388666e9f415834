# Empty dependencies file for resources.
# This may be replaced when dependencies are built.
