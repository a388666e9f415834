
# Consider dependencies only in project.
set(CMAKE_DEPENDS_IN_PROJECT_ONLY OFF)

# The set of languages for which implicit dependencies are needed:
set(CMAKE_DEPENDS_LANGUAGES
  )

# The set of dependency files which are needed:
set(CMAKE_DEPENDS_DEPENDENCY_FILES
  "/b/CMakeFiles/tests-asan.dir/cmake_pch.hxx.cxx" "CMakeFiles/tests-asan.dir/cmake_pch.hxx.pch" "gcc" "CMakeFiles/tests-asan.dir/cmake_pch.hxx.pch.d"
  "/b/CMakeFiles/tests-asan.dir/cmake_pch.hxx" "CMakeFiles/tests-asan.dir/cmake_pch.hxx.pch" "gcc" "CMakeFiles/tests-asan.dir/cmake_pch.hxx.pch.d"
  "/b/src/engine/core/Bus.cpp" "CMakeFiles/tests-asan.dir/src/engine/core/Bus.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/src/engine/core/Bus.cpp.o.d"
  "/b/CMakeFiles/tests-asan.dir/cmake_pch.hxx" "CMakeFiles/tests-asan.dir/src/engine/core/Bus.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/src/engine/core/Bus.cpp.o.d"
  "/b/src/engine/core/Clock.cpp" "CMakeFiles/tests-asan.dir/src/engine/core/Clock.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/src/engine/core/Clock.cpp.o.d"
  "/b/CMakeFiles/tests-asan.dir/cmake_pch.hxx" "CMakeFiles/tests-asan.dir/src/engine/core/Clock.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/src/engine/core/Clock.cpp.o.d"
  "/b/src/engine/core/Common.cpp" "CMakeFiles/tests-asan.dir/src/engine/core/Common.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/src/engine/core/Common.cpp.o.d"
  "/b/CMakeFiles/tests-asan.dir/cmake_pch.hxx" "CMakeFiles/tests-asan.dir/src/engine/core/Common.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/src/engine/core/Common.cpp.o.d"
  "/b/src/engine/core/Convert.cpp" "CMakeFiles/tests-asan.dir/src/engine/core/Convert.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/src/engine/core/Convert.cpp.o.d"
  "/b/CMakeFiles/tests-asan.dir/cmake_pch.hxx" "CMakeFiles/tests-asan.dir/src/engine/core/Convert.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/src/engine/core/Convert.cpp.o.d"
  "/b/src/engine/core/Entity.cpp" "CMakeFiles/tests-asan.dir/src/engine/core/Entity.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/src/engine/core/Entity.cpp.o.d"
  "/b/CMakeFiles/tests-asan.dir/cmake_pch.hxx" "CMakeFiles/tests-asan.dir/src/engine/core/Entity.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/src/engine/core/Entity.cpp.o.d"
  "/b/src/engine/core/Frame.cpp" "CMakeFiles/tests-asan.dir/src/engine/core/Frame.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/src/engine/core/Frame.cpp.o.d"
  "/b/CMakeFiles/tests-asan.dir/cmake_pch.hxx" "CMakeFiles/tests-asan.dir/src/engine/core/Frame.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/src/engine/core/Frame.cpp.o.d"
  "/b/src/engine/core/Json.cpp" "CMakeFiles/tests-asan.dir/src/engine/core/Json.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/src/engine/core/Json.cpp.o.d"
  "/b/CMakeFiles/tests-asan.dir/cmake_pch.hxx" "CMakeFiles/tests-asan.dir/src/engine/core/Json.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/src/engine/core/Json.cpp.o.d"
  "/b/src/engine/core/Log.cpp" "CMakeFiles/tests-asan.dir/src/engine/core/Log.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/src/engine/core/Log.cpp.o.d"
  "/b/CMakeFiles/tests-asan.dir/cmake_pch.hxx" "CMakeFiles/tests-asan.dir/src/engine/core/Log.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/src/engine/core/Log.cpp.o.d"
  "/b/src/engine/core/Object.cpp" "CMakeFiles/tests-asan.dir/src/engine/core/Object.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/src/engine/core/Object.cpp.o.d"
  "/b/CMakeFiles/tests-asan.dir/cmake_pch.hxx" "CMakeFiles/tests-asan.dir/src/engine/core/Object.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/src/engine/core/Object.cpp.o.d"
  "/b/src/engine/core/Resource.cpp" "CMakeFiles/tests-asan.dir/src/engine/core/Resource.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/src/engine/core/Resource.cpp.o.d"
  "/b/CMakeFiles/tests-asan.dir/cmake_pch.hxx" "CMakeFiles/tests-asan.dir/src/engine/core/Resource.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/src/engine/core/Resource.cpp.o.d"
  "/b/src/engine/core/Task.cpp" "CMakeFiles/tests-asan.dir/src/engine/core/Task.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/src/engine/core/Task.cpp.o.d"
  "/b/CMakeFiles/tests-asan.dir/cmake_pch.hxx" "CMakeFiles/tests-asan.dir/src/engine/core/Task.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/src/engine/core/Task.cpp.o.d"
  "/b/src/engine/core/Type.cpp" "CMakeFiles/tests-asan.dir/src/engine/core/Type.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/src/engine/core/Type.cpp.o.d"
  "/b/CMakeFiles/tests-asan.dir/cmake_pch.hxx" "CMakeFiles/tests-asan.dir/src/engine/core/Type.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/src/engine/core/Type.cpp.o.d"
  "/b/src/engine/core/Value.cpp" "CMakeFiles/tests-asan.dir/src/engine/core/Value.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/src/engine/core/Value.cpp.o.d"
  "/b/CMakeFiles/tests-asan.dir/cmake_pch.hxx" "CMakeFiles/tests-asan.dir/src/engine/core/Value.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/src/engine/core/Value.cpp.o.d"
  "/b/src/engine/core/Workers.cpp" "CMakeFiles/tests-asan.dir/src/engine/core/Workers.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/src/engine/core/Workers.cpp.o.d"
  "/b/CMakeFiles/tests-asan.dir/cmake_pch.hxx" "CMakeFiles/tests-asan.dir/src/engine/core/Workers.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/src/engine/core/Workers.cpp.o.d"
  "/b/src/engine/core/World.cpp" "CMakeFiles/tests-asan.dir/src/engine/core/World.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/src/engine/core/World.cpp.o.d"
  "/b/CMakeFiles/tests-asan.dir/cmake_pch.hxx" "CMakeFiles/tests-asan.dir/src/engine/core/World.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/src/engine/core/World.cpp.o.d"
  "/b/src/engine/files/Archive.cpp" "CMakeFiles/tests-asan.dir/src/engine/files/Archive.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/src/engine/files/Archive.cpp.o.d"
  "/b/CMakeFiles/tests-asan.dir/cmake_pch.hxx" "CMakeFiles/tests-asan.dir/src/engine/files/Archive.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/src/engine/files/Archive.cpp.o.d"
  "/b/src/engine/files/Bundles.cpp" "CMakeFiles/tests-asan.dir/src/engine/files/Bundles.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/src/engine/files/Bundles.cpp.o.d"
  "/b/CMakeFiles/tests-asan.dir/cmake_pch.hxx" "CMakeFiles/tests-asan.dir/src/engine/files/Bundles.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/src/engine/files/Bundles.cpp.o.d"
  "/b/src/engine/files/Database.cpp" "CMakeFiles/tests-asan.dir/src/engine/files/Database.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/src/engine/files/Database.cpp.o.d"
  "/b/CMakeFiles/tests-asan.dir/cmake_pch.hxx" "CMakeFiles/tests-asan.dir/src/engine/files/Database.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/src/engine/files/Database.cpp.o.d"
  "/b/src/engine/files/Digest.cpp" "CMakeFiles/tests-asan.dir/src/engine/files/Digest.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/src/engine/files/Digest.cpp.o.d"
  "/b/CMakeFiles/tests-asan.dir/cmake_pch.hxx" "CMakeFiles/tests-asan.dir/src/engine/files/Digest.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/src/engine/files/Digest.cpp.o.d"
  "/b/src/engine/files/Files.cpp" "CMakeFiles/tests-asan.dir/src/engine/files/Files.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/src/engine/files/Files.cpp.o.d"
  "/b/CMakeFiles/tests-asan.dir/cmake_pch.hxx" "CMakeFiles/tests-asan.dir/src/engine/files/Files.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/src/engine/files/Files.cpp.o.d"
  "/b/src/engine/files/NameIndex.cpp" "CMakeFiles/tests-asan.dir/src/engine/files/NameIndex.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/src/engine/files/NameIndex.cpp.o.d"
  "/b/CMakeFiles/tests-asan.dir/cmake_pch.hxx" "CMakeFiles/tests-asan.dir/src/engine/files/NameIndex.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/src/engine/files/NameIndex.cpp.o.d"
  "/b/src/engine/files/Preferences.cpp" "CMakeFiles/tests-asan.dir/src/engine/files/Preferences.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/src/engine/files/Preferences.cpp.o.d"
  "/b/CMakeFiles/tests-asan.dir/cmake_pch.hxx" "CMakeFiles/tests-asan.dir/src/engine/files/Preferences.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/src/engine/files/Preferences.cpp.o.d"
  "/b/tests/engine/core/EntityTest.cpp" "CMakeFiles/tests-asan.dir/tests/engine/core/EntityTest.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/tests/engine/core/EntityTest.cpp.o.d"
  "/b/CMakeFiles/tests-asan.dir/cmake_pch.hxx" "CMakeFiles/tests-asan.dir/tests/engine/core/EntityTest.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/tests/engine/core/EntityTest.cpp.o.d"
  "/b/tests/engine/core/JsonTest.cpp" "CMakeFiles/tests-asan.dir/tests/engine/core/JsonTest.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/tests/engine/core/JsonTest.cpp.o.d"
  "/b/CMakeFiles/tests-asan.dir/cmake_pch.hxx" "CMakeFiles/tests-asan.dir/tests/engine/core/JsonTest.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/tests/engine/core/JsonTest.cpp.o.d"
  "/b/tests/engine/core/ObjectTest.cpp" "CMakeFiles/tests-asan.dir/tests/engine/core/ObjectTest.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/tests/engine/core/ObjectTest.cpp.o.d"
  "/b/CMakeFiles/tests-asan.dir/cmake_pch.hxx" "CMakeFiles/tests-asan.dir/tests/engine/core/ObjectTest.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/tests/engine/core/ObjectTest.cpp.o.d"
  "/b/tests/engine/core/WorkersTest.cpp" "CMakeFiles/tests-asan.dir/tests/engine/core/WorkersTest.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/tests/engine/core/WorkersTest.cpp.o.d"
  "/b/CMakeFiles/tests-asan.dir/cmake_pch.hxx" "CMakeFiles/tests-asan.dir/tests/engine/core/WorkersTest.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/tests/engine/core/WorkersTest.cpp.o.d"
  "/b/tests/engine/files/ArchiveTest.cpp" "CMakeFiles/tests-asan.dir/tests/engine/files/ArchiveTest.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/tests/engine/files/ArchiveTest.cpp.o.d"
  "/b/CMakeFiles/tests-asan.dir/cmake_pch.hxx" "CMakeFiles/tests-asan.dir/tests/engine/files/ArchiveTest.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/tests/engine/files/ArchiveTest.cpp.o.d"
  "/b/tests/engine/files/BundlesTest.cpp" "CMakeFiles/tests-asan.dir/tests/engine/files/BundlesTest.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/tests/engine/files/BundlesTest.cpp.o.d"
  "/b/CMakeFiles/tests-asan.dir/cmake_pch.hxx" "CMakeFiles/tests-asan.dir/tests/engine/files/BundlesTest.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/tests/engine/files/BundlesTest.cpp.o.d"
  "/b/tests/engine/files/DatabaseTest.cpp" "CMakeFiles/tests-asan.dir/tests/engine/files/DatabaseTest.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/tests/engine/files/DatabaseTest.cpp.o.d"
  "/b/CMakeFiles/tests-asan.dir/cmake_pch.hxx" "CMakeFiles/tests-asan.dir/tests/engine/files/DatabaseTest.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/tests/engine/files/DatabaseTest.cpp.o.d"
  "/b/tests/engine/files/DigestTest.cpp" "CMakeFiles/tests-asan.dir/tests/engine/files/DigestTest.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/tests/engine/files/DigestTest.cpp.o.d"
  "/b/CMakeFiles/tests-asan.dir/cmake_pch.hxx" "CMakeFiles/tests-asan.dir/tests/engine/files/DigestTest.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/tests/engine/files/DigestTest.cpp.o.d"
  "/b/tests/engine/files/FilesTest.cpp" "CMakeFiles/tests-asan.dir/tests/engine/files/FilesTest.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/tests/engine/files/FilesTest.cpp.o.d"
  "/b/CMakeFiles/tests-asan.dir/cmake_pch.hxx" "CMakeFiles/tests-asan.dir/tests/engine/files/FilesTest.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/tests/engine/files/FilesTest.cpp.o.d"
  "/b/tests/engine/files/PreferencesTest.cpp" "CMakeFiles/tests-asan.dir/tests/engine/files/PreferencesTest.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/tests/engine/files/PreferencesTest.cpp.o.d"
  "/b/CMakeFiles/tests-asan.dir/cmake_pch.hxx" "CMakeFiles/tests-asan.dir/tests/engine/files/PreferencesTest.cpp.o" "gcc" "CMakeFiles/tests-asan.dir/tests/engine/files/PreferencesTest.cpp.o.d"
  )

# Targets to which this target links.
set(CMAKE_TARGET_LINKED_INFO_FILES
  )

# Fortran module output directory.
set(CMAKE_Fortran_TARGET_MODULE_DIR "")
