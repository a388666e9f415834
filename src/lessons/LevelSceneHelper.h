#pragma once
// Runs the lessons of all sub-apps. Lists of levels open a level here, and level scripts report here what the
// child has done. The differences between the sub-apps are in their LessonFlow, the state of the running
// lesson in platform/LessonState.h.
#include <string>
#include <vector>

#include "engine/core/Frame.h"
#include "engine/sound/AudioSource.h"
#include "platform/LessonState.h"
#include "ui/Transition.h"

namespace sprout {

enum class LoadingType : int;
class Toolbar;

namespace LevelSceneHelper {
inline Ref<Toolbar> toolbarScript;  // the toolbar of the running literacy level

void ResetValue();  // resets the state for a new literacy level or module, except LevelId
void ResetGameValue();
bool EnablePlayBgAudio();

// Open a literacy level: first its title, then the modules recognise, study, practise and write.
void LoadLevel();
void LoadFirstScene(std::string name = {});
void LoadRecognizeScene();
void LoadStudyScene();
void LoadPractiseScene();
void LoadWriteScene();
void LoadScene(std::string sceneName, std::string scenePath, std::string assetPath, std::string assemblyPath);
// Open a test level.
void LoadExam();
void LoadExamScene(std::string sceneName);
// Opens another scene of the running level. Loading starts at once, whatever `immediately` is.
void LoadScene(std::string sceneName, bool immediately);
void LoadScene(std::string sceneName, LoadingType loadingType, bool immediately);
void GoLoading();

// Play videos of the level. Without `immediately`, they are played when the next scene is loaded.
void LoadVideo(std::string videoName, bool immediately);
void LoadVideo(std::vector<std::string> videoNameList, bool immediately);
void EnterVideo(std::vector<std::string> videoNameList, bool immediately);
void LoadVideoAndScene(std::string videoName, std::string sceneName);

// Open a single module, from the character dictionary or the strokes course.
void LoadRecognizeForDictionary(int levelId);
void LoadStudyForDictionary(int levelId);
void LoadPractiseForDictionary(int levelId);
void LoadWriteForDictionary(int levelId);
void LoadWriteForStroke(int index);  // LevelId must be the id of the stroke

std::string GetRecognizePath();
std::string GetStudyPath();
std::string GetPractisePath();
std::string GetGameCommonPath();  // the folder with the shared files of the running test level

// Called when the child has completed a module.
void CompleteRecognize();
void CompleteStudy();
void CompletePractise();
void CompleteWrite();
void CompleteModule(Action actionCompleteModule);  // plays a short celebration and then runs the action
void CompleteLevel();                              // ends a literacy level after its last module
void Complete();                                   // ends a test level, or a mathematics or English level
void ShowLevelOver();
// Shows an animation of coins and adds them, then runs `sender`. `anim` is ignored.
void ShowGoldCollector(int gold_count, int anim, Action sender);
void ShowGoldCollector(int gold_count, int anim, Action sender, bool lastScene);
void ShowGoldCollector(int gold_count, int anim, Action sender, bool lastScene, bool showCanvas);
// `wordIndex` starts at 0; questions above 5 belong to the second round
void SetWrong(int wordIndex, int questionIndex);
void SetWrong(int num);
void SetSceneProgress(int totalNum, int finishNum);
void AddRecognizeProgress();  // marks the module as done for the level's character in the dictionary
void AddLessonProgress();
void AddPractiseProgress();
void AddWriteProgress();

// Move between the modules or scenes of a level.
void ActionBack();
void ActionReset();
void ActionPre();
void ActionNext();
void StopAudio();

void AddToolbar();
void SetToolbarStatus(ToolbarStatus status);
void CloseToolbar();
void ShowToolbar();
void HideToolbar();
void HideToolbarNoStatus();  // hides the toolbar while something else covers the level

// Control the speaker in the toolbar.
void ShowSpeaker(int wordIndex, bool showWord);
void StopSpeaker();
void AnswerRightSpeaker();
void HideSpeaker();
void PlaySpeakerPath(AudioSource* source, std::string audioPath, Action actionPlayEnd);
void PlaySpeakerClip(AudioSource* source, Asset<Clip> audioClip, Action actionPlayEnd);
// plays nothing, only runs the action
void PlayClip(AudioSource* source, Asset<Clip> audioClip, Action actionPlayEnd);

// Control the toolbar and the mascot of mathematics levels.
void SetLevelToolStatus(std::string sceneName);
void ShowLevelTool();
void HideLevelTool();
bool IsShowToolPanel();
void ShowBottomTips(float x);
void ShowLeftTips(float y);
void ShowRightTips(float y);
void PlayTipsAudio(AudioSource* source, std::string audioPath, Action actionPlayEnd);
void PlayTipsAudioClip(AudioSource* source, Asset<Clip> audioClip, Action actionPlayEnd);

// Level scripts call these functions, but there is nothing left for them to do.
inline void HideTips() {}
inline void ChooseLessonScene(int chineseIndex) { (void)chineseIndex; }
inline void GoMainScene() {}
}  // namespace LevelSceneHelper

}  // namespace sprout
