
# Consider dependencies only in project.
set(CMAKE_DEPENDS_IN_PROJECT_ONLY OFF)

# The set of languages for which implicit dependencies are needed:
set(CMAKE_DEPENDS_LANGUAGES
  )

# The set of dependency files which are needed:
set(CMAKE_DEPENDS_DEPENDENCY_FILES
  "/b/src/platform/ApplicationUtil.cpp" "CMakeFiles/platform.dir/src/platform/ApplicationUtil.cpp.o" "gcc" "CMakeFiles/platform.dir/src/platform/ApplicationUtil.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/platform.dir/src/platform/ApplicationUtil.cpp.o" "gcc" "CMakeFiles/platform.dir/src/platform/ApplicationUtil.cpp.o.d"
  "/b/src/platform/BuildSettings.cpp" "CMakeFiles/platform.dir/src/platform/BuildSettings.cpp.o" "gcc" "CMakeFiles/platform.dir/src/platform/BuildSettings.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/platform.dir/src/platform/BuildSettings.cpp.o" "gcc" "CMakeFiles/platform.dir/src/platform/BuildSettings.cpp.o.d"
  "/b/src/platform/Channels.cpp" "CMakeFiles/platform.dir/src/platform/Channels.cpp.o" "gcc" "CMakeFiles/platform.dir/src/platform/Channels.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/platform.dir/src/platform/Channels.cpp.o" "gcc" "CMakeFiles/platform.dir/src/platform/Channels.cpp.o.d"
  "/b/src/platform/Constants.cpp" "CMakeFiles/platform.dir/src/platform/Constants.cpp.o" "gcc" "CMakeFiles/platform.dir/src/platform/Constants.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/platform.dir/src/platform/Constants.cpp.o" "gcc" "CMakeFiles/platform.dir/src/platform/Constants.cpp.o.d"
  "/b/src/platform/DataConverter.cpp" "CMakeFiles/platform.dir/src/platform/DataConverter.cpp.o" "gcc" "CMakeFiles/platform.dir/src/platform/DataConverter.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/platform.dir/src/platform/DataConverter.cpp.o" "gcc" "CMakeFiles/platform.dir/src/platform/DataConverter.cpp.o.d"
  "/b/src/platform/Delays.cpp" "CMakeFiles/platform.dir/src/platform/Delays.cpp.o" "gcc" "CMakeFiles/platform.dir/src/platform/Delays.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/platform.dir/src/platform/Delays.cpp.o" "gcc" "CMakeFiles/platform.dir/src/platform/Delays.cpp.o.d"
  "/b/src/platform/Encryption.cpp" "CMakeFiles/platform.dir/src/platform/Encryption.cpp.o" "gcc" "CMakeFiles/platform.dir/src/platform/Encryption.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/platform.dir/src/platform/Encryption.cpp.o" "gcc" "CMakeFiles/platform.dir/src/platform/Encryption.cpp.o.d"
  "/b/src/platform/PathHelper.cpp" "CMakeFiles/platform.dir/src/platform/PathHelper.cpp.o" "gcc" "CMakeFiles/platform.dir/src/platform/PathHelper.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/platform.dir/src/platform/PathHelper.cpp.o" "gcc" "CMakeFiles/platform.dir/src/platform/PathHelper.cpp.o.d"
  "/b/src/platform/ScreenHelpers.cpp" "CMakeFiles/platform.dir/src/platform/ScreenHelpers.cpp.o" "gcc" "CMakeFiles/platform.dir/src/platform/ScreenHelpers.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/platform.dir/src/platform/ScreenHelpers.cpp.o" "gcc" "CMakeFiles/platform.dir/src/platform/ScreenHelpers.cpp.o.d"
  "/b/src/platform/StepQueue.cpp" "CMakeFiles/platform.dir/src/platform/StepQueue.cpp.o" "gcc" "CMakeFiles/platform.dir/src/platform/StepQueue.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/platform.dir/src/platform/StepQueue.cpp.o" "gcc" "CMakeFiles/platform.dir/src/platform/StepQueue.cpp.o.d"
  "/b/src/platform/SubApp.cpp" "CMakeFiles/platform.dir/src/platform/SubApp.cpp.o" "gcc" "CMakeFiles/platform.dir/src/platform/SubApp.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/platform.dir/src/platform/SubApp.cpp.o" "gcc" "CMakeFiles/platform.dir/src/platform/SubApp.cpp.o.d"
  "/b/src/platform/TextHash.cpp" "CMakeFiles/platform.dir/src/platform/TextHash.cpp.o" "gcc" "CMakeFiles/platform.dir/src/platform/TextHash.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/platform.dir/src/platform/TextHash.cpp.o" "gcc" "CMakeFiles/platform.dir/src/platform/TextHash.cpp.o.d"
  )

# Targets to which this target links.
set(CMAKE_TARGET_LINKED_INFO_FILES
  )

# Fortran module output directory.
set(CMAKE_Fortran_TARGET_MODULE_DIR "")
