#pragma once
// Runs the lessons of all sub-apps. Screens call these functions to open a level, and level scripts to report
// what the child has done. What differs between the sub-apps is in LessonFlow. The variables that describe
// the running lesson are in platform/LessonState.h.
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

// Resets the variables in LessonState.h before a literacy level or module is opened; `LevelId` is kept.
void ResetValue();
void ResetGameValue();
bool EnablePlayBgAudio();

// Open a literacy level. LoadLevel begins with the scene that shows its title. The other functions open one
// of its modules: recognise, study, practise or write.
void LoadLevel();
void LoadFirstScene(std::string name = {});
void LoadRecognizeScene();
void LoadStudyScene();
void LoadPractiseScene();
void LoadWriteScene();
void LoadScene(std::string sceneName, std::string scenePath, std::string assetPath, std::string assemblyPath);
// Open a test level of the literacy sub-app.
void LoadExam();
void LoadExamScene(std::string sceneName);
// Opens another scene of the running level. Loading starts immediately, even if `immediately` is false.
void LoadScene(std::string sceneName, bool immediately);
void LoadScene(std::string sceneName, LoadingType loadingType, bool immediately);
void GoLoading();

// Play videos of the running level. If `immediately` is false, the videos are played later, before the next
// scene is loaded.
void LoadVideo(std::string videoName, bool immediately);
void LoadVideo(std::vector<std::string> videoNameList, bool immediately);
void EnterVideo(std::vector<std::string> videoNameList, bool immediately);
void LoadVideoAndScene(std::string videoName, std::string sceneName);

// Open a single module of a literacy level. The character dictionary and the course about strokes use these
// functions.
void LoadRecognizeForDictionary(int levelId);
void LoadStudyForDictionary(int levelId);
void LoadPractiseForDictionary(int levelId);
void LoadWriteForDictionary(int levelId);
// Opens a writing scene of the course about strokes; before, `LevelId` must be set to the id of the stroke.
void LoadWriteForStroke(int index);

std::string GetRecognizePath();
std::string GetStudyPath();
std::string GetPractisePath();
// Returns the folder with the files that the scenes of the running test level share.
std::string GetGameCommonPath();

// CompleteRecognize, CompleteStudy, CompletePractise and CompleteWrite are called when the child has
// completed the module in their name.
void CompleteRecognize();
void CompleteStudy();
void CompletePractise();
void CompleteWrite();
void CompleteModule(Action actionCompleteModule);  // shows a short celebration and then runs the action
void CompleteLevel();  // called when the child has completed the last module of a literacy level
// Called when the child has completed a test level of the literacy sub-app, or a level of the mathematics or
// English sub-app.
void Complete();
void ShowLevelOver();
// Gives the child coins and shows an animation of flying coins. `sender` runs at its end. `anim` is ignored.
void ShowGoldCollector(int gold_count, int anim, Action sender);
void ShowGoldCollector(int gold_count, int anim, Action sender, bool lastScene);
void ShowGoldCollector(int gold_count, int anim, Action sender, bool lastScene, bool showCanvas);
// Counts a wrong answer to a question of a test. `wordIndex` is the index of the word, from 0. Questions with
// an index above 5 belong to the second round.
void SetWrong(int wordIndex, int questionIndex);
void SetWrong(int num);
void SetSceneProgress(int totalNum, int finishNum);
// The functions Add…Progress mark a module as done for the character of the running level. The character
// dictionary shows which modules are done.
void AddRecognizeProgress();
void AddLessonProgress();
void AddPractiseProgress();
void AddWriteProgress();

// Go to another module or scene of the running level, start the current one again, or leave the level.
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
// Hides the toolbar while something else covers the level; afterwards it can be shown again.
void HideToolbarNoStatus();

// Control the loudspeaker button in the toolbar, which tells the child what to do.
void ShowSpeaker(int wordIndex, bool showWord);
void StopSpeaker();
void AnswerRightSpeaker();
void HideSpeaker();
void PlaySpeakerPath(AudioSource* source, std::string audioPath, Action actionPlayEnd);
void PlaySpeakerClip(AudioSource* source, Asset<Clip> audioClip, Action actionPlayEnd);
// Only calls `actionPlayEnd`; the clip isn't played. Level scripts call this function.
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

// HideTips, ChooseLessonScene and GoMainScene do nothing. They exist because published level scripts call
// them.
inline void HideTips() {}
inline void ChooseLessonScene(int chineseIndex) { (void)chineseIndex; }
inline void GoMainScene() {}
}  // namespace LevelSceneHelper

}  // namespace sprout
