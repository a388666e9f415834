
# Consider dependencies only in project.
set(CMAKE_DEPENDS_IN_PROJECT_ONLY OFF)

# The set of languages for which implicit dependencies are needed:
set(CMAKE_DEPENDS_LANGUAGES
  )

# The set of dependency files which are needed:
set(CMAKE_DEPENDS_DEPENDENCY_FILES
  "/b/src/net/ApiClient.cpp" "CMakeFiles/net.dir/src/net/ApiClient.cpp.o" "gcc" "CMakeFiles/net.dir/src/net/ApiClient.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/net.dir/src/net/ApiClient.cpp.o" "gcc" "CMakeFiles/net.dir/src/net/ApiClient.cpp.o.d"
  "/b/src/net/ApiProfiles.cpp" "CMakeFiles/net.dir/src/net/ApiProfiles.cpp.o" "gcc" "CMakeFiles/net.dir/src/net/ApiProfiles.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/net.dir/src/net/ApiProfiles.cpp.o" "gcc" "CMakeFiles/net.dir/src/net/ApiProfiles.cpp.o.d"
  "/b/src/net/Assist.cpp" "CMakeFiles/net.dir/src/net/Assist.cpp.o" "gcc" "CMakeFiles/net.dir/src/net/Assist.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/net.dir/src/net/Assist.cpp.o" "gcc" "CMakeFiles/net.dir/src/net/Assist.cpp.o.d"
  "/b/src/net/ErrorReports.cpp" "CMakeFiles/net.dir/src/net/ErrorReports.cpp.o" "gcc" "CMakeFiles/net.dir/src/net/ErrorReports.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/net.dir/src/net/ErrorReports.cpp.o" "gcc" "CMakeFiles/net.dir/src/net/ErrorReports.cpp.o.d"
  "/b/src/net/FailedCalls.cpp" "CMakeFiles/net.dir/src/net/FailedCalls.cpp.o" "gcc" "CMakeFiles/net.dir/src/net/FailedCalls.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/net.dir/src/net/FailedCalls.cpp.o" "gcc" "CMakeFiles/net.dir/src/net/FailedCalls.cpp.o.d"
  "/b/src/net/Pinning.cpp" "CMakeFiles/net.dir/src/net/Pinning.cpp.o" "gcc" "CMakeFiles/net.dir/src/net/Pinning.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/net.dir/src/net/Pinning.cpp.o" "gcc" "CMakeFiles/net.dir/src/net/Pinning.cpp.o.d"
  "/b/src/net/Reply.cpp" "CMakeFiles/net.dir/src/net/Reply.cpp.o" "gcc" "CMakeFiles/net.dir/src/net/Reply.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/net.dir/src/net/Reply.cpp.o" "gcc" "CMakeFiles/net.dir/src/net/Reply.cpp.o.d"
  "/b/src/net/Signature.cpp" "CMakeFiles/net.dir/src/net/Signature.cpp.o" "gcc" "CMakeFiles/net.dir/src/net/Signature.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/net.dir/src/net/Signature.cpp.o" "gcc" "CMakeFiles/net.dir/src/net/Signature.cpp.o.d"
  )

# Targets to which this target links.
set(CMAKE_TARGET_LINKED_INFO_FILES
  )

# Fortran module output directory.
set(CMAKE_Fortran_TARGET_MODULE_DIR "")
