# Empty dependencies file for accounts.
# This may be replaced when dependencies are built.
