# Empty dependencies file for server.
# This may be replaced when dependencies are built.
