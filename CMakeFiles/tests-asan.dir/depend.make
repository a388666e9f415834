# Empty dependencies file for tests-asan.
# This may be replaced when dependencies are built.
