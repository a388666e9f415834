
# Consider dependencies only in project.
set(CMAKE_DEPENDS_IN_PROJECT_ONLY OFF)

# The set of languages for which implicit dependencies are needed:
set(CMAKE_DEPENDS_LANGUAGES
  )

# The set of dependency files which are needed:
set(CMAKE_DEPENDS_DEPENDENCY_FILES
  "/b/tests/content/PackTest.cpp" "CMakeFiles/tests.dir/tests/content/PackTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/content/PackTest.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/tests.dir/tests/content/PackTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/content/PackTest.cpp.o.d"
  "/b/tests/engine/core/EntityTest.cpp" "CMakeFiles/tests.dir/tests/engine/core/EntityTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/engine/core/EntityTest.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/tests.dir/tests/engine/core/EntityTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/engine/core/EntityTest.cpp.o.d"
  "/b/tests/engine/core/JsonTest.cpp" "CMakeFiles/tests.dir/tests/engine/core/JsonTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/engine/core/JsonTest.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/tests.dir/tests/engine/core/JsonTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/engine/core/JsonTest.cpp.o.d"
  "/b/tests/engine/core/ObjectTest.cpp" "CMakeFiles/tests.dir/tests/engine/core/ObjectTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/engine/core/ObjectTest.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/tests.dir/tests/engine/core/ObjectTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/engine/core/ObjectTest.cpp.o.d"
  "/b/tests/engine/core/WorkersTest.cpp" "CMakeFiles/tests.dir/tests/engine/core/WorkersTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/engine/core/WorkersTest.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/tests.dir/tests/engine/core/WorkersTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/engine/core/WorkersTest.cpp.o.d"
  "/b/tests/engine/device/SimulatedDeviceTest.cpp" "CMakeFiles/tests.dir/tests/engine/device/SimulatedDeviceTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/engine/device/SimulatedDeviceTest.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/tests.dir/tests/engine/device/SimulatedDeviceTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/engine/device/SimulatedDeviceTest.cpp.o.d"
  "/b/tests/engine/draw/DrawingTest.cpp" "CMakeFiles/tests.dir/tests/engine/draw/DrawingTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/engine/draw/DrawingTest.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/tests.dir/tests/engine/draw/DrawingTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/engine/draw/DrawingTest.cpp.o.d"
  "/b/tests/engine/draw/InkSurfaceTest.cpp" "CMakeFiles/tests.dir/tests/engine/draw/InkSurfaceTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/engine/draw/InkSurfaceTest.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/tests.dir/tests/engine/draw/InkSurfaceTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/engine/draw/InkSurfaceTest.cpp.o.d"
  "/b/tests/engine/draw/PainterTest.cpp" "CMakeFiles/tests.dir/tests/engine/draw/PainterTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/engine/draw/PainterTest.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/tests.dir/tests/engine/draw/PainterTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/engine/draw/PainterTest.cpp.o.d"
  "/b/tests/engine/files/ArchiveTest.cpp" "CMakeFiles/tests.dir/tests/engine/files/ArchiveTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/engine/files/ArchiveTest.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/tests.dir/tests/engine/files/ArchiveTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/engine/files/ArchiveTest.cpp.o.d"
  "/b/tests/engine/files/BundlesTest.cpp" "CMakeFiles/tests.dir/tests/engine/files/BundlesTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/engine/files/BundlesTest.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/tests.dir/tests/engine/files/BundlesTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/engine/files/BundlesTest.cpp.o.d"
  "/b/tests/engine/files/DatabaseTest.cpp" "CMakeFiles/tests.dir/tests/engine/files/DatabaseTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/engine/files/DatabaseTest.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/tests.dir/tests/engine/files/DatabaseTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/engine/files/DatabaseTest.cpp.o.d"
  "/b/tests/engine/files/DigestTest.cpp" "CMakeFiles/tests.dir/tests/engine/files/DigestTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/engine/files/DigestTest.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/tests.dir/tests/engine/files/DigestTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/engine/files/DigestTest.cpp.o.d"
  "/b/tests/engine/files/FilesTest.cpp" "CMakeFiles/tests.dir/tests/engine/files/FilesTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/engine/files/FilesTest.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/tests.dir/tests/engine/files/FilesTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/engine/files/FilesTest.cpp.o.d"
  "/b/tests/engine/files/PreferencesTest.cpp" "CMakeFiles/tests.dir/tests/engine/files/PreferencesTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/engine/files/PreferencesTest.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/tests.dir/tests/engine/files/PreferencesTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/engine/files/PreferencesTest.cpp.o.d"
  "/b/tests/engine/motion/MotionTest.cpp" "CMakeFiles/tests.dir/tests/engine/motion/MotionTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/engine/motion/MotionTest.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/tests.dir/tests/engine/motion/MotionTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/engine/motion/MotionTest.cpp.o.d"
  "/b/tests/engine/scene/TemplateTest.cpp" "CMakeFiles/tests.dir/tests/engine/scene/TemplateTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/engine/scene/TemplateTest.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/tests.dir/tests/engine/scene/TemplateTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/engine/scene/TemplateTest.cpp.o.d"
  "/b/tests/engine/skeleton/ArmatureTest.cpp" "CMakeFiles/tests.dir/tests/engine/skeleton/ArmatureTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/engine/skeleton/ArmatureTest.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/tests.dir/tests/engine/skeleton/ArmatureTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/engine/skeleton/ArmatureTest.cpp.o.d"
  "/b/tests/engine/skeleton/SkeletonPoseTest.cpp" "CMakeFiles/tests.dir/tests/engine/skeleton/SkeletonPoseTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/engine/skeleton/SkeletonPoseTest.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/tests.dir/tests/engine/skeleton/SkeletonPoseTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/engine/skeleton/SkeletonPoseTest.cpp.o.d"
  "/b/tests/engine/sound/SoundTest.cpp" "CMakeFiles/tests.dir/tests/engine/sound/SoundTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/engine/sound/SoundTest.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/tests.dir/tests/engine/sound/SoundTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/engine/sound/SoundTest.cpp.o.d"
  "/b/tests/engine/text/TextLayoutTest.cpp" "CMakeFiles/tests.dir/tests/engine/text/TextLayoutTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/engine/text/TextLayoutTest.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/tests.dir/tests/engine/text/TextLayoutTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/engine/text/TextLayoutTest.cpp.o.d"
  "/b/tests/engine/text/TextTest.cpp" "CMakeFiles/tests.dir/tests/engine/text/TextTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/engine/text/TextTest.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/tests.dir/tests/engine/text/TextTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/engine/text/TextTest.cpp.o.d"
  "/b/tests/engine/ui/ControlsTest.cpp" "CMakeFiles/tests.dir/tests/engine/ui/ControlsTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/engine/ui/ControlsTest.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/tests.dir/tests/engine/ui/ControlsTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/engine/ui/ControlsTest.cpp.o.d"
  "/b/tests/engine/ui/PointerTest.cpp" "CMakeFiles/tests.dir/tests/engine/ui/PointerTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/engine/ui/PointerTest.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/tests.dir/tests/engine/ui/PointerTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/engine/ui/PointerTest.cpp.o.d"
  "/b/tests/engine/ui/ScrollViewTest.cpp" "CMakeFiles/tests.dir/tests/engine/ui/ScrollViewTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/engine/ui/ScrollViewTest.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/tests.dir/tests/engine/ui/ScrollViewTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/engine/ui/ScrollViewTest.cpp.o.d"
  "/b/tests/engine/web/WebTest.cpp" "CMakeFiles/tests.dir/tests/engine/web/WebTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/engine/web/WebTest.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/tests.dir/tests/engine/web/WebTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/engine/web/WebTest.cpp.o.d"
  "/b/tests/net/ApiClientTest.cpp" "CMakeFiles/tests.dir/tests/net/ApiClientTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/net/ApiClientTest.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/tests.dir/tests/net/ApiClientTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/net/ApiClientTest.cpp.o.d"
  "/b/tests/net/AssistTest.cpp" "CMakeFiles/tests.dir/tests/net/AssistTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/net/AssistTest.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/tests.dir/tests/net/AssistTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/net/AssistTest.cpp.o.d"
  "/b/tests/net/BackEndsTest.cpp" "CMakeFiles/tests.dir/tests/net/BackEndsTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/net/BackEndsTest.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/tests.dir/tests/net/BackEndsTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/net/BackEndsTest.cpp.o.d"
  "/b/tests/net/FailedCallsTest.cpp" "CMakeFiles/tests.dir/tests/net/FailedCallsTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/net/FailedCallsTest.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/tests.dir/tests/net/FailedCallsTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/net/FailedCallsTest.cpp.o.d"
  "/b/tests/net/ReplyTest.cpp" "CMakeFiles/tests.dir/tests/net/ReplyTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/net/ReplyTest.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/tests.dir/tests/net/ReplyTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/net/ReplyTest.cpp.o.d"
  "/b/tests/net/SignatureTest.cpp" "CMakeFiles/tests.dir/tests/net/SignatureTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/net/SignatureTest.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/tests.dir/tests/net/SignatureTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/net/SignatureTest.cpp.o.d"
  "/b/tests/platform/ApplicationUtilTest.cpp" "CMakeFiles/tests.dir/tests/platform/ApplicationUtilTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/platform/ApplicationUtilTest.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/tests.dir/tests/platform/ApplicationUtilTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/platform/ApplicationUtilTest.cpp.o.d"
  "/b/tests/platform/DataConverterTest.cpp" "CMakeFiles/tests.dir/tests/platform/DataConverterTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/platform/DataConverterTest.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/tests.dir/tests/platform/DataConverterTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/platform/DataConverterTest.cpp.o.d"
  "/b/tests/platform/DelaysTest.cpp" "CMakeFiles/tests.dir/tests/platform/DelaysTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/platform/DelaysTest.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/tests.dir/tests/platform/DelaysTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/platform/DelaysTest.cpp.o.d"
  "/b/tests/platform/EncryptionTest.cpp" "CMakeFiles/tests.dir/tests/platform/EncryptionTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/platform/EncryptionTest.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/tests.dir/tests/platform/EncryptionTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/platform/EncryptionTest.cpp.o.d"
  "/b/tests/server/ClientsTest.cpp" "CMakeFiles/tests.dir/tests/server/ClientsTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/server/ClientsTest.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/tests.dir/tests/server/ClientsTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/server/ClientsTest.cpp.o.d"
  "/b/tests/server/ServerTest.cpp" "CMakeFiles/tests.dir/tests/server/ServerTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/server/ServerTest.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/tests.dir/tests/server/ServerTest.cpp.o" "gcc" "CMakeFiles/tests.dir/tests/server/ServerTest.cpp.o.d"
  )

# Targets to which this target links.
set(CMAKE_TARGET_LINKED_INFO_FILES
  )

# Fortran module output directory.
set(CMAKE_Fortran_TARGET_MODULE_DIR "")
