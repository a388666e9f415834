# Empty dependencies file for backend.
# This may be replaced when dependencies are built.
