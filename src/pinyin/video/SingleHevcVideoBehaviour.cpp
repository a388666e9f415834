// Plays one built-in film in the device's own video player, and then opens the screen that belongs to it.
// `ApplicationUtilSpell::singleVideoType` chooses the film.
#include "accounts/ExpiredLogin.h"
#include "engine/core/Type.h"
#include "engine/files/Files.h"
#include "net/Assist.h"
#include "pinyin/PinyinState.h"
#include "pinyin/SpellMergeManager.h"
#include "platform/AndroidHelper.h"
#include "platform/ApplicationUtil.h"
#include "platform/PathHelper.h"
#include "platform/PreferenceKeys.h"

namespace sprout {
namespace {

struct SingleFilm {
  // `fileWithWo` is the version of the film in which the letter o is spoken as "wo". `sceneAfter` is the
  // scene that follows; if it is null, the login follows.
  const char *file, *fileWithWo, *sceneAfter;
};
constexpr SingleFilm Films[] = {  // the films, in the order of the enumeration SingleVideoTypeSpell
    {"open.mp4", "open.mp4", nullptr},
    {"write.mp4", "write.mp4", "WriteListScene"},
    {"dictionary1.mp4", "dictionary1_wo.mp4", "DictionaryScene"},
    {"dictionary2.mp4", "dictionary2.mp4", "DictionaryScene"}};

}  // namespace

class SingleHevcVideoBehaviour : public Component {
 public:
  bool isOpeningVideo = false;

  // Functions that the device's video player calls.
  void FinishPlayCallback() { GoBack(); }
  void SkinCallback() { GoBack(); }
  void ClickBackCallback() { GoBack(); }

  void Start() override {
    using namespace ApplicationUtilSpell;
    if (isOpeningVideo) singleVideoType = Opening;
    if (singleVideoType == Opening) {
      AssistServiceSpell::GetServerTime();
      AssistServiceSpell::GetSetting();
    }
    film = &Films[singleVideoType];
    const char* file =
        AppConstSpell::UserDefault_SettingOSpeakMode.Get() == 1 ? film->fileWithWo : film->file;
    PlayVideo(PathHelperSpell::AddFileProtocol(Folders::BuiltIn() + "/PinYin/res/SingleVideo/" + file),
              singleVideoType == Opening);
  }

 private:
  static void PlayVideo(const std::string& videoUrl, bool isOpening) {
    SpellMergeManager::getInstance().Call("showOpeningVieoCmd",
                                          std::array{Value(videoUrl), Value(isOpening ? "1" : "0")});
  }
  void GoBack() {
    if (!film) return;
    if (const char* scene = std::exchange(film, nullptr)->sceneAfter) AndroidHelper::LoadScene(scene);
    else GoLoginScene();
  }

  const SingleFilm* film = nullptr;
};
DESCRIBE(SingleHevcVideoBehaviour, Field(isOpeningVideo), Method(FinishPlayCallback), Method(SkinCallback),
         Method(ClickBackCallback));

}  // namespace sprout
