#pragma once
// Leads through the lessons of all sub-apps: level lists enter a level here, level scripts report here what
// the child has done. What differs between the sub-apps is in their LessonFlow. The values that go with it
// stand in platform/LessonState.h.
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
inline Ref<Toolbar> toolbarScript;  // of the running literacy level

void ResetValue();  // for a new literacy level or module; keeps LevelId
void ResetGameValue();
bool EnablePlayBgAudio();

// A literacy level: its title, then the modules recognise, study, practise and write.
void LoadLevel();
void LoadFirstScene(std::string name = {});
void LoadRecognizeScene();
void LoadStudyScene();
void LoadPractiseScene();
void LoadWriteScene();
void LoadScene(std::string sceneName, std::string scenePath, std::string assetPath, std::string assemblyPath);
// A test level.
void LoadExam();
void LoadExamScene(std::string sceneName);
// Another scene of the running level; the loading starts in any case.
void LoadScene(std::string sceneName, bool immediately);
void LoadScene(std::string sceneName, LoadingType loadingType, bool immediately);
void GoLoading();

// Videos of the level. Without `immediately` they wait for the next scene that is loaded.
void LoadVideo(std::string videoName, bool immediately);
void LoadVideo(std::vector<std::string> videoNameList, bool immediately);
void EnterVideo(std::vector<std::string> videoNameList, bool immediately);
void LoadVideoAndScene(std::string videoName, std::string sceneName);

// Single modules, from the character dictionary and the strokes course.
void LoadRecognizeForDictionary(int levelId);
void LoadStudyForDictionary(int levelId);
void LoadPractiseForDictionary(int levelId);
void LoadWriteForDictionary(int levelId);
void LoadWriteForStroke(int index);  // LevelId is the stroke's or example's

std::string GetRecognizePath();
std::string GetStudyPath();
std::string GetPractisePath();
std::string GetGameCommonPath();  // of the running test level

// The child has completed that module.
void CompleteRecognize();
void CompleteStudy();
void CompletePractise();
void CompleteWrite();
void CompleteModule(Action actionCompleteModule);  // a short celebration, then the action
void CompleteLevel();                              // the last module of a literacy level
void Complete();                                   // a test, math or English level
void ShowLevelOver();
// Coins fly and are counted, then `sender` runs; `anim` has no effect.
void ShowGoldCollector(int gold_count, int anim, Action sender);
void ShowGoldCollector(int gold_count, int anim, Action sender, bool lastScene);
void ShowGoldCollector(int gold_count, int anim, Action sender, bool lastScene, bool showCanvas);
void SetWrong(int wordIndex, int questionIndex);  // a word from 0; questions above 5 are the second pass
void SetWrong(int num);
void SetSceneProgress(int totalNum, int finishNum);
void AddRecognizeProgress();  // of the level's character, in the dictionary
void AddLessonProgress();
void AddPractiseProgress();
void AddWriteProgress();

// Moving through the level.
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
void HideToolbarNoStatus();  // as long as something covers the level

// The toolbar's speaker.
void ShowSpeaker(int wordIndex, bool showWord);
void StopSpeaker();
void AnswerRightSpeaker();
void HideSpeaker();
void PlaySpeakerPath(AudioSource* source, std::string audioPath, Action actionPlayEnd);
void PlaySpeakerClip(AudioSource* source, Asset<Clip> audioClip, Action actionPlayEnd);
void PlayClip(AudioSource* source, Asset<Clip> audioClip, Action actionPlayEnd);  // only runs the action

// Math levels.
void SetLevelToolStatus(std::string sceneName);
void ShowLevelTool();
void HideLevelTool();
bool IsShowToolPanel();
void ShowBottomTips(float x);
void ShowLeftTips(float y);
void ShowRightTips(float y);
void PlayTipsAudio(AudioSource* source, std::string audioPath, Action actionPlayEnd);
void PlayTipsAudioClip(AudioSource* source, Asset<Clip> audioClip, Action actionPlayEnd);

// Level scripts call these; they have nothing to do.
inline void HideTips() {}
inline void ChooseLessonScene(int chineseIndex) { (void)chineseIndex; }
inline void GoMainScene() {}
}  // namespace LevelSceneHelper

}  // namespace sprout
