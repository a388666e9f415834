
# Consider dependencies only in project.
set(CMAKE_DEPENDS_IN_PROJECT_ONLY OFF)

# The set of languages for which implicit dependencies are needed:
set(CMAKE_DEPENDS_LANGUAGES
  )

# The set of dependency files which are needed:
set(CMAKE_DEPENDS_DEPENDENCY_FILES
  "/b/server/Accounts.cpp" "CMakeFiles/backend.dir/server/Accounts.cpp.o" "gcc" "CMakeFiles/backend.dir/server/Accounts.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/backend.dir/server/Accounts.cpp.o" "gcc" "CMakeFiles/backend.dir/server/Accounts.cpp.o.d"
  "/b/server/Assessments.cpp" "CMakeFiles/backend.dir/server/Assessments.cpp.o" "gcc" "CMakeFiles/backend.dir/server/Assessments.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/backend.dir/server/Assessments.cpp.o" "gcc" "CMakeFiles/backend.dir/server/Assessments.cpp.o.d"
  "/b/server/BackEnds.cpp" "CMakeFiles/backend.dir/server/BackEnds.cpp.o" "gcc" "CMakeFiles/backend.dir/server/BackEnds.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/backend.dir/server/BackEnds.cpp.o" "gcc" "CMakeFiles/backend.dir/server/BackEnds.cpp.o.d"
  "/b/server/Catalogue.cpp" "CMakeFiles/backend.dir/server/Catalogue.cpp.o" "gcc" "CMakeFiles/backend.dir/server/Catalogue.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/backend.dir/server/Catalogue.cpp.o" "gcc" "CMakeFiles/backend.dir/server/Catalogue.cpp.o.d"
  "/b/server/Certificate.cpp" "CMakeFiles/backend.dir/server/Certificate.cpp.o" "gcc" "CMakeFiles/backend.dir/server/Certificate.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/backend.dir/server/Certificate.cpp.o" "gcc" "CMakeFiles/backend.dir/server/Certificate.cpp.o.d"
  "/b/server/Classmates.cpp" "CMakeFiles/backend.dir/server/Classmates.cpp.o" "gcc" "CMakeFiles/backend.dir/server/Classmates.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/backend.dir/server/Classmates.cpp.o" "gcc" "CMakeFiles/backend.dir/server/Classmates.cpp.o.d"
  "/b/server/Connections.cpp" "CMakeFiles/backend.dir/server/Connections.cpp.o" "gcc" "CMakeFiles/backend.dir/server/Connections.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/backend.dir/server/Connections.cpp.o" "gcc" "CMakeFiles/backend.dir/server/Connections.cpp.o.d"
  "/b/server/Courses.cpp" "CMakeFiles/backend.dir/server/Courses.cpp.o" "gcc" "CMakeFiles/backend.dir/server/Courses.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/backend.dir/server/Courses.cpp.o" "gcc" "CMakeFiles/backend.dir/server/Courses.cpp.o.d"
  "/b/server/Endpoints.cpp" "CMakeFiles/backend.dir/server/Endpoints.cpp.o" "gcc" "CMakeFiles/backend.dir/server/Endpoints.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/backend.dir/server/Endpoints.cpp.o" "gcc" "CMakeFiles/backend.dir/server/Endpoints.cpp.o.d"
  "/b/server/Envelope.cpp" "CMakeFiles/backend.dir/server/Envelope.cpp.o" "gcc" "CMakeFiles/backend.dir/server/Envelope.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/backend.dir/server/Envelope.cpp.o" "gcc" "CMakeFiles/backend.dir/server/Envelope.cpp.o.d"
  "/b/server/Progress.cpp" "CMakeFiles/backend.dir/server/Progress.cpp.o" "gcc" "CMakeFiles/backend.dir/server/Progress.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/backend.dir/server/Progress.cpp.o" "gcc" "CMakeFiles/backend.dir/server/Progress.cpp.o.d"
  "/b/server/Server.cpp" "CMakeFiles/backend.dir/server/Server.cpp.o" "gcc" "CMakeFiles/backend.dir/server/Server.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/backend.dir/server/Server.cpp.o" "gcc" "CMakeFiles/backend.dir/server/Server.cpp.o.d"
  "/b/server/Settings.cpp" "CMakeFiles/backend.dir/server/Settings.cpp.o" "gcc" "CMakeFiles/backend.dir/server/Settings.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/backend.dir/server/Settings.cpp.o" "gcc" "CMakeFiles/backend.dir/server/Settings.cpp.o.d"
  "/b/server/Storage.cpp" "CMakeFiles/backend.dir/server/Storage.cpp.o" "gcc" "CMakeFiles/backend.dir/server/Storage.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/backend.dir/server/Storage.cpp.o" "gcc" "CMakeFiles/backend.dir/server/Storage.cpp.o.d"
  "/b/server/Store.cpp" "CMakeFiles/backend.dir/server/Store.cpp.o" "gcc" "CMakeFiles/backend.dir/server/Store.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/backend.dir/server/Store.cpp.o" "gcc" "CMakeFiles/backend.dir/server/Store.cpp.o.d"
  )

# Targets to which this target links.
set(CMAKE_TARGET_LINKED_INFO_FILES
  )

# Fortran module output directory.
set(CMAKE_Fortran_TARGET_MODULE_DIR "")
