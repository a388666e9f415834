
# Consider dependencies only in project.
set(CMAKE_DEPENDS_IN_PROJECT_ONLY OFF)

# The set of languages for which implicit dependencies are needed:
set(CMAKE_DEPENDS_LANGUAGES
  )

# The set of dependency files which are needed:
set(CMAKE_DEPENDS_DEPENDENCY_FILES
  "/b/src/ui/AudioHelper.cpp" "CMakeFiles/ui.dir/src/ui/AudioHelper.cpp.o" "gcc" "CMakeFiles/ui.dir/src/ui/AudioHelper.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/ui.dir/src/ui/AudioHelper.cpp.o" "gcc" "CMakeFiles/ui.dir/src/ui/AudioHelper.cpp.o.d"
  "/b/src/ui/AudioManager.cpp" "CMakeFiles/ui.dir/src/ui/AudioManager.cpp.o" "gcc" "CMakeFiles/ui.dir/src/ui/AudioManager.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/ui.dir/src/ui/AudioManager.cpp.o" "gcc" "CMakeFiles/ui.dir/src/ui/AudioManager.cpp.o.d"
  "/b/src/ui/FoundationDemo.cpp" "CMakeFiles/ui.dir/src/ui/FoundationDemo.cpp.o" "gcc" "CMakeFiles/ui.dir/src/ui/FoundationDemo.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/ui.dir/src/ui/FoundationDemo.cpp.o" "gcc" "CMakeFiles/ui.dir/src/ui/FoundationDemo.cpp.o.d"
  "/b/src/ui/GameBack.cpp" "CMakeFiles/ui.dir/src/ui/GameBack.cpp.o" "gcc" "CMakeFiles/ui.dir/src/ui/GameBack.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/ui.dir/src/ui/GameBack.cpp.o" "gcc" "CMakeFiles/ui.dir/src/ui/GameBack.cpp.o.d"
  "/b/src/ui/GameBackSpell.cpp" "CMakeFiles/ui.dir/src/ui/GameBackSpell.cpp.o" "gcc" "CMakeFiles/ui.dir/src/ui/GameBackSpell.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/ui.dir/src/ui/GameBackSpell.cpp.o" "gcc" "CMakeFiles/ui.dir/src/ui/GameBackSpell.cpp.o.d"
  "/b/src/ui/GameManager.cpp" "CMakeFiles/ui.dir/src/ui/GameManager.cpp.o" "gcc" "CMakeFiles/ui.dir/src/ui/GameManager.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/ui.dir/src/ui/GameManager.cpp.o" "gcc" "CMakeFiles/ui.dir/src/ui/GameManager.cpp.o.d"
  "/b/src/ui/GameManagerSpell.cpp" "CMakeFiles/ui.dir/src/ui/GameManagerSpell.cpp.o" "gcc" "CMakeFiles/ui.dir/src/ui/GameManagerSpell.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/ui.dir/src/ui/GameManagerSpell.cpp.o" "gcc" "CMakeFiles/ui.dir/src/ui/GameManagerSpell.cpp.o.d"
  "/b/src/ui/GlobalUi.cpp" "CMakeFiles/ui.dir/src/ui/GlobalUi.cpp.o" "gcc" "CMakeFiles/ui.dir/src/ui/GlobalUi.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/ui.dir/src/ui/GlobalUi.cpp.o" "gcc" "CMakeFiles/ui.dir/src/ui/GlobalUi.cpp.o.d"
  "/b/src/ui/InfoLogger.cpp" "CMakeFiles/ui.dir/src/ui/InfoLogger.cpp.o" "gcc" "CMakeFiles/ui.dir/src/ui/InfoLogger.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/ui.dir/src/ui/InfoLogger.cpp.o" "gcc" "CMakeFiles/ui.dir/src/ui/InfoLogger.cpp.o.d"
  "/b/src/ui/LoadingBox.cpp" "CMakeFiles/ui.dir/src/ui/LoadingBox.cpp.o" "gcc" "CMakeFiles/ui.dir/src/ui/LoadingBox.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/ui.dir/src/ui/LoadingBox.cpp.o" "gcc" "CMakeFiles/ui.dir/src/ui/LoadingBox.cpp.o.d"
  "/b/src/ui/MessageBox.cpp" "CMakeFiles/ui.dir/src/ui/MessageBox.cpp.o" "gcc" "CMakeFiles/ui.dir/src/ui/MessageBox.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/ui.dir/src/ui/MessageBox.cpp.o" "gcc" "CMakeFiles/ui.dir/src/ui/MessageBox.cpp.o.d"
  "/b/src/ui/NetworkAlert.cpp" "CMakeFiles/ui.dir/src/ui/NetworkAlert.cpp.o" "gcc" "CMakeFiles/ui.dir/src/ui/NetworkAlert.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/ui.dir/src/ui/NetworkAlert.cpp.o" "gcc" "CMakeFiles/ui.dir/src/ui/NetworkAlert.cpp.o.d"
  "/b/src/ui/PopIn.cpp" "CMakeFiles/ui.dir/src/ui/PopIn.cpp.o" "gcc" "CMakeFiles/ui.dir/src/ui/PopIn.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/ui.dir/src/ui/PopIn.cpp.o" "gcc" "CMakeFiles/ui.dir/src/ui/PopIn.cpp.o.d"
  "/b/src/ui/ProgressUI.cpp" "CMakeFiles/ui.dir/src/ui/ProgressUI.cpp.o" "gcc" "CMakeFiles/ui.dir/src/ui/ProgressUI.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/ui.dir/src/ui/ProgressUI.cpp.o" "gcc" "CMakeFiles/ui.dir/src/ui/ProgressUI.cpp.o.d"
  "/b/src/ui/animation/AnimatorLite.cpp" "CMakeFiles/ui.dir/src/ui/animation/AnimatorLite.cpp.o" "gcc" "CMakeFiles/ui.dir/src/ui/animation/AnimatorLite.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/ui.dir/src/ui/animation/AnimatorLite.cpp.o" "gcc" "CMakeFiles/ui.dir/src/ui/animation/AnimatorLite.cpp.o.d"
  "/b/src/ui/animation/AnimatorLitePlugin.cpp" "CMakeFiles/ui.dir/src/ui/animation/AnimatorLitePlugin.cpp.o" "gcc" "CMakeFiles/ui.dir/src/ui/animation/AnimatorLitePlugin.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/ui.dir/src/ui/animation/AnimatorLitePlugin.cpp.o" "gcc" "CMakeFiles/ui.dir/src/ui/animation/AnimatorLitePlugin.cpp.o.d"
  "/b/src/ui/animation/AnimatorMini.cpp" "CMakeFiles/ui.dir/src/ui/animation/AnimatorMini.cpp.o" "gcc" "CMakeFiles/ui.dir/src/ui/animation/AnimatorMini.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/ui.dir/src/ui/animation/AnimatorMini.cpp.o" "gcc" "CMakeFiles/ui.dir/src/ui/animation/AnimatorMini.cpp.o.d"
  "/b/src/ui/animation/AnimatorSystem.cpp" "CMakeFiles/ui.dir/src/ui/animation/AnimatorSystem.cpp.o" "gcc" "CMakeFiles/ui.dir/src/ui/animation/AnimatorSystem.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/ui.dir/src/ui/animation/AnimatorSystem.cpp.o" "gcc" "CMakeFiles/ui.dir/src/ui/animation/AnimatorSystem.cpp.o.d"
  "/b/src/ui/animation/ContactEvents.cpp" "CMakeFiles/ui.dir/src/ui/animation/ContactEvents.cpp.o" "gcc" "CMakeFiles/ui.dir/src/ui/animation/ContactEvents.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/ui.dir/src/ui/animation/ContactEvents.cpp.o" "gcc" "CMakeFiles/ui.dir/src/ui/animation/ContactEvents.cpp.o.d"
  "/b/src/ui/animation/DragonBonesCache.cpp" "CMakeFiles/ui.dir/src/ui/animation/DragonBonesCache.cpp.o" "gcc" "CMakeFiles/ui.dir/src/ui/animation/DragonBonesCache.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/ui.dir/src/ui/animation/DragonBonesCache.cpp.o" "gcc" "CMakeFiles/ui.dir/src/ui/animation/DragonBonesCache.cpp.o.d"
  "/b/src/ui/animation/MoveTarget.cpp" "CMakeFiles/ui.dir/src/ui/animation/MoveTarget.cpp.o" "gcc" "CMakeFiles/ui.dir/src/ui/animation/MoveTarget.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/ui.dir/src/ui/animation/MoveTarget.cpp.o" "gcc" "CMakeFiles/ui.dir/src/ui/animation/MoveTarget.cpp.o.d"
  "/b/src/ui/animation/SpriteEventListener.cpp" "CMakeFiles/ui.dir/src/ui/animation/SpriteEventListener.cpp.o" "gcc" "CMakeFiles/ui.dir/src/ui/animation/SpriteEventListener.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/ui.dir/src/ui/animation/SpriteEventListener.cpp.o" "gcc" "CMakeFiles/ui.dir/src/ui/animation/SpriteEventListener.cpp.o.d"
  "/b/src/ui/animation/TriggerButton.cpp" "CMakeFiles/ui.dir/src/ui/animation/TriggerButton.cpp.o" "gcc" "CMakeFiles/ui.dir/src/ui/animation/TriggerButton.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/ui.dir/src/ui/animation/TriggerButton.cpp.o" "gcc" "CMakeFiles/ui.dir/src/ui/animation/TriggerButton.cpp.o.d"
  "/b/src/ui/animation/TweenPath.cpp" "CMakeFiles/ui.dir/src/ui/animation/TweenPath.cpp.o" "gcc" "CMakeFiles/ui.dir/src/ui/animation/TweenPath.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/ui.dir/src/ui/animation/TweenPath.cpp.o" "gcc" "CMakeFiles/ui.dir/src/ui/animation/TweenPath.cpp.o.d"
  "/b/src/ui/animation/TweenPlugin.cpp" "CMakeFiles/ui.dir/src/ui/animation/TweenPlugin.cpp.o" "gcc" "CMakeFiles/ui.dir/src/ui/animation/TweenPlugin.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/ui.dir/src/ui/animation/TweenPlugin.cpp.o" "gcc" "CMakeFiles/ui.dir/src/ui/animation/TweenPlugin.cpp.o.d"
  "/b/src/ui/animation/TweenUtil.cpp" "CMakeFiles/ui.dir/src/ui/animation/TweenUtil.cpp.o" "gcc" "CMakeFiles/ui.dir/src/ui/animation/TweenUtil.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/ui.dir/src/ui/animation/TweenUtil.cpp.o" "gcc" "CMakeFiles/ui.dir/src/ui/animation/TweenUtil.cpp.o.d"
  )

# Targets to which this target links.
set(CMAKE_TARGET_LINKED_INFO_FILES
  )

# Fortran module output directory.
set(CMAKE_Fortran_TARGET_MODULE_DIR "")
