// Makes the functions of LevelSceneHelper available to level scripts. Their names can't be changed, because
// published lessons use them.
#include "lessons/LevelSceneHelper.h"
#include "lessons/WrongAnswers.h"

namespace sprout {

// An entry with signatures picks overloads, and scripts get just the ones listed.
// ShowGoldCollector is offered with four and five arguments but not with three, and SetWrong only
// with a word and a question index. LoadFirstScene is a single C++ function, but it is listed with
// and without an argument, because a default argument isn't part of a function's type. Entries
// without a signature name functions that the header declares once; if one of them gets an
// overload, its entry needs a signature too. The entries with Global are variables of the running
// lesson, not functions.
DESCRIBE_NAMESPACE(
    LevelSceneHelper, Function(LoadVideo, void(std::string, bool), void(std::vector<std::string>, bool)),
    Function(LoadExam), Function(LoadLevel), Function(LoadFirstScene, void(), void(std::string)),
    Function(LoadRecognizeScene), Function(LoadStudyScene), Function(LoadWriteForStroke),
    Function(ActionBack), Function(LoadScene, void(std::string, bool), void(std::string, LoadingType, bool)),
    Function(LoadVideoAndScene), Function(GoLoading), Function(Complete), Function(CompleteLevel),
    Function(ShowGoldCollector, void(int, int, Action, bool), void(int, int, Action, bool, bool)),
    Function(SetWrong, void(int, int)), Function(SetSceneProgress), Function(AddToolbar),
    Function(SetToolbarStatus), Function(CloseToolbar), Function(IsShowToolPanel), Function(ShowToolbar),
    Function(HideToolbar), Function(HideToolbarNoStatus), Function(EnablePlayBgAudio),
    Function(ShowBottomTips), Function(ShowLeftTips), Function(ShowRightTips), Function(PlayTipsAudio),
    Function(PlayTipsAudioClip), Function(HideTips), Function(CompleteRecognize), Function(CompleteStudy),
    Function(CompletePractise), Function(CompleteWrite), Function(CompleteModule), Function(ShowSpeaker),
    Function(StopSpeaker), Function(AnswerRightSpeaker), Function(HideSpeaker), Function(PlaySpeakerPath),
    Function(PlaySpeakerClip), Function(PlayClip), Function(GetGameCommonPath),
    Function(LoadRecognizeForDictionary), Function(LoadStudyForDictionary),
    Function(LoadPractiseForDictionary), Function(LoadWriteForDictionary), Function(ChooseLessonScene),
    Function(AddLessonProgress), Function(GetStudyPath), Function(GetRecognizePath),
    Function(GetPractisePath), Global(TempLevelSpeed), Global(LevelId), Global(LevelType), Global(lessonType),
    Global(Star), Global(Gold), Global(KpCount), Global(isUpdateLevelStatus), Global(dicWrong),
    Global(dicWrongSecond), Global(ChineseIndex), Global(playType), Global(ForbidPauseScene),
    Global(ReturnFromStroke), Global(isShowingToolbar));

}  // namespace sprout
