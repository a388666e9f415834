/*
 * Runs reading aloud: it loads a card list, starts at a random card and turns presses into tasks
 * that play, record, replay and judge. Update sends a press to Press and the letting go to
 * Release. `isTouched` stays false while a card's sound, a recording or the feedback is in
 * progress, whereas `_mask_enable` and `_black_bg_active` block only the card buttons. Each
 * judgement is stored at once, and when all cards are right the progress is submitted.
 */
#include "pinyin/reading/Read_Main.h"

#include "engine/core/Type.h"
#include "engine/core/World.h"
#include "engine/draw/PointerFinger.h"
#include "engine/files/Bundles.h"
#include "engine/physics/HitShapes.h"
#include "net/Reply.h"
#include "pinyin/SpellMergeManager.h"
#include "pinyin/progress/ProgressService.h"
#include "pinyin/ui/GameManagerSpell.h"
#include "speech/EncodeWave.h"
#include "speech/RecordMic.h"
#include "ui/AudioManager.h"

namespace sprout {

DESCRIBE(Read_Main, Field(isPad), Field(_characterInst), Method(ShownContents), Method(TakesTaps));

namespace {
constexpr int LongestRecording = 15;  // the longest possible recording, in seconds
// The drawing order of the buttons. Normally they are behind the layer that dims the screen; a button that
// the child holds down is in front of it.
constexpr int ButtonOrder = 5, HeldOrder = 25;
constexpr float CardSpeed = 20;
}  // namespace

void Read_Main::Awake() {
  GameManagerSpell::Provide().ShowBtnBack();
  FindParts();
  // Without cards nothing more is set up: isTouched stays false, so no tap reaches code that
  // indexes the empty _chracterList.
  if (!readConfig()) return GameManagerSpell::Provide().ShowMsg("未获取到读一读资源信息");

  object->FindBelow("Title")->Get<Text>()->text = configInfo.chapterName;
  initCharacters();
  nums->text = fmt::format("1/{}", _chracterList.size());
  GameStart();
  ApplyRecordAudioPermission();
}

void Read_Main::GameStart() {
  checkIsRight();
  ShowStandardAudio();
}

bool Read_Main::readConfig() {
  _configPath = ReadResource::ConfigPath(readIndex, levelId);
  auto file = TryLoad<TextFile>(_configPath);
  // A missing file, text that doesn't fit the model and a list without cards all leave detailList
  // empty, which the caller sees as failure.
  configInfo = JsonHelper::getModel<Read_Character_Mode>(file ? file->text : "").ValueOr({});
  return !configInfo.detailList.empty();
}

void Read_Main::FindParts() {
  blackBg = object->FindBelow("black_bg");
  btnListen = object->FindBelow("btn_listen");
  btnConfirm = object->FindBelow("btn_confirm");
  dialog = object->FindBelow("interpretation_bg");
  bgRight = object->FindBelow("Reading_bg_right");
  bgNormal = object->FindBelow("Reading_bg_normal");
  speaker = Ref(object->FindBelow("speaker"))->GetBelow<Armature>(true);
  recording = Ref(object->FindBelow("recording"))->Get<Armature>();
  listening = Ref(object->FindBelow("listening"))->Get<Armature>();
  nums = Ref(object->FindBelow("nums"))->Get<Text>();
  recording->complete.Add([this](std::string animation) { recorderAnimationEventHandler(animation); });
}

// Copies the template once for each entry, starting at the random entry and wrapping round: with 5
// entries and _character_index 3 the order is 3, 4, 0, 1, 2. From then on curIndex and audioIndex
// are positions in _chracterList, not in detailList.
void Read_Main::initCharacters() {
  const int count = static_cast<int>(configInfo.detailList.size());
  _character_index = Chance::Int(0, count);
  if (isPad) _characterInst->SetPosition({_characterInst->Position().x, 0.1f});
  Vec3 place = _characterInst->Position();
  for (int i = 0; i < count; ++i) {
    const int entry = (i + _character_index) % count;
    Read_Character card{._inst = Clone(_characterInst, _characterInst->Parent()),
                        ._detail = configInfo.detailList[entry]};
    // The width must be measured before the scale is set to 0 below, because a card without size
    // would have no width to place it by.
    card._spriteBounds = showCharacter(card._inst, entry);
    card._isChecked = Preferences::GetInt(ReadResource::MarkKey(card._detail.contents)) == 1;
    // The first card stays in the middle at full size. The others wait to its right, hidden by
    // scale 0, until Move brings them in.
    if (i > 0) {
      place.x += card._spriteBounds.width;
      card._inst->SetPosition(place);
      card._inst->SetLocalScale(0);
    }
    _chracterList.push_back(std::move(card));
  }
}

Box Read_Main::showCharacter(Object* _object, int _index) const {
  const std::string path =
      ReadResource::ImageCommonPath(isPad) + ReadResource::getImage(configInfo.detailList[_index].contents);
  LogInfo("_readPath = {}", path);
  auto* view = _object->Get<SpriteView>();
  view->picture = Load<Picture>(path);
  return view->WorldBounds();
}

// A failed call is only logged, so the activity goes on; if there is no microphone, SaveRecording
// tells the child.
void Read_Main::ApplyRecordAudioPermission() const {
  try {
    SpellMergeManager::getInstance().Call("IsAudioPermissions");
  } catch (const std::exception& error) {
    LogInfo("{}", error.what());
  }
}

void Read_Main::Update() {
  // Must come before the test of isTouched: startRecroding clears that flag while the button is
  // held, and letting go is what ends the recording.
  if (_clickedObject && !Pointer::IsDown()) return Release();
  if (!isTouched || !Pointer::WentDownOnWorld()) return;
  if (FlatShape* hit = Shapes::At(Pointer::World())) Press(hit->object);
}

void Read_Main::OnDestroy() { RecordMicSpell::StopRecord(); }

void Read_Main::Press(Object* button) {
  const std::string& name = button->Name();
  if (!_mask_enable && !_black_bg_active && PressCardButton(button)) {
    _clickedObject = button;
    buttonClicked(button, true);
  } else if (_check_enable && (name == "read_right_bg" || name == "read_wrong_bg")) {
    StartTask(Judge(button, name == "read_right_bg"));
  } else if (name == "read_close") {
    PlaySound("Audios/Effects/close");
    CloseDialog();
  } else if (name == "speaker") {
    StartTask(PlayAudio(audioIndex));
  }
}

// Returns whether the button was accepted. Listening and confirming are refused without a
// recording; otherwise the pressed picture and, on release, the enabled one would replace the
// disabled one.
bool Read_Main::PressCardButton(Object* button) {
  const std::string& name = button->Name();
  if (name == "btn_next") {
    moveRight();
  } else if (name == "btn_pre") {
    moveLeft();
  } else if (name == "btn_record") {
    startRecroding();
  } else if (name == "btn_listen" && _listen_enable) {
    StartTask(playRecrodedAudio());
  } else if (name == "btn_confirm" && _listen_enable) {
    SetBlackBgActive(true);
    dialog->SetActive(true);
    question = PlayOneShot(Load<Clip>("Audios/Read/judge"));
    _check_enable = true;
  } else {
    return false;
  }
  return true;
}

void Read_Main::Release() {
  // Cleared first, or Update would call Release again in each following frame.
  Object* button = std::exchange(_clickedObject, nullptr);
  LogInfo("{}", button->Name());
  buttonClicked(button, false);
  if (button->Name() == "btn_record") StartTask(SaveRecording());
}

void Read_Main::buttonClicked(Object* _object, bool _isClicked) const {
  ShowPicture(_object, _object->Name() + (_isClicked ? "_clicked" : ""));
  if (_object->Name() == "btn_record")
    _object->Get<SpriteView>()->order = _isClicked ? HeldOrder : ButtonOrder;
}

void Read_Main::ShowPicture(Object* button, const std::string& name) const {
  button->Get<SpriteView>()->picture = Load<Picture>(ReadResource::ImageCommonPath(isPad) + name);
}

void Read_Main::SetBlackBgActive(bool _isActive) { blackBg->SetActive(_black_bg_active = _isActive); }

void Read_Main::CloseDialog() {
  if (question) question->Stop();
  SetBlackBgActive(false);
  dialog->SetActive(false);
  _check_enable = false;
  isTouched = true;
}

void Read_Main::checkRecorded(int _index) {
  _listen_enable = FileExists(ReadResource::RecordingPath(_chracterList[_index]._detail.contents));
  ShowPicture(btnListen, _listen_enable ? "btn_listen" : "btn_listen_disable");
  ShowPicture(btnConfirm, _listen_enable ? "btn_confirm" : "btn_confirm_disable");
}

void Read_Main::checkIsRight() const {
  bgRight->SetActive(_chracterList[curIndex]._isChecked);
  bgNormal->SetActive(!_chracterList[curIndex]._isChecked);
}

// Plays the sound of a card. The screen ignores taps until the sound has ended.
Task Read_Main::PlayAudio(int _index) {
  // A second call during a sound ends here, so the flags are reset only by the call that set them.
  if (std::exchange(chineseAudioPlaying, true)) co_return;
  isTouched = false;
  audioIndex = _index;
  checkRecorded(_index);
  speaker->Play("2");
  const Asset<Clip> clip = Load<Clip>(ReadResource::AudioPath(configInfo, _chracterList[_index]._detail));
  PlayOneShot(clip);
  co_await Seconds{LengthOf(clip)};
  speaker->Play("1");
  chineseAudioPlaying = false;
  isTouched = true;
}

// Steps beyond either end are ignored. Otherwise each card slides to its distance from the new
// middle card: with a width of 4 and curIndex 1, cards 0, 1 and 2 go to -4, 0 and 4 from the
// middle.
void Read_Main::Move(int step) {
  if (curIndex + step < 0 || curIndex + step >= std::ssize(_chracterList)) return;
  curIndex += step;
  const Vec2 middle = _characterInst->Position();
  for (int i = 0; Read_Character & card : _chracterList) {
    const float aside = static_cast<float>(i - curIndex) * card._spriteBounds.width;
    MoveTo(card._inst, middle + Vec2{aside, 0}, {.speed = CardSpeed, .ease = Ease::Linear});
    StartTask(moving(card._inst, i++ == curIndex));
  }
  nums->text = fmt::format("{}/{}", curIndex + 1, _chracterList.size());
  StartTask(PlayAudio(curIndex));
}

// The old card disappears after 0.1 seconds and the new one appears after 0.15, so the old one is
// gone first. The background changes along with the new card.
Task Read_Main::moving(Ref<Object> _object, bool _isShow) {
  co_await Seconds{_isShow ? 0.15 : 0.1};
  _object->SetLocalScale(_isShow ? 1 : 0);
  if (_isShow) checkIsRight();
}

// The recording lasts while the button is held. Release then starts SaveRecording, which undoes
// the flags set here, and the end of animation "3" removes the dimming.
void Read_Main::startRecroding() {
  isTouched = false;
  _mask_enable = true;
  pointerFinger.Keep(LongestRecording * 1000);
  object->Child("finger")->SetActive(false);
  _RecordAudio = RecordMicSpell::StartRecord(LongestRecording);
  SetBlackBgActive(true);
  recording->object->SetActive(true);
  recording->Play("1");
}

Task Read_Main::SaveRecording() {
  RecordMicSpell::StopRecord();
  recording->Play("3");
  _mask_enable = false;
  // Noted before trimming, which can also leave _RecordAudio null: null from the start means no
  // microphone, null after trimming means that nothing was heard.
  const bool hasMicrophone = _RecordAudio != nullptr;
  if (hasMicrophone) _RecordAudio = EncodeWaveSpell::TrimSilence(_RecordAudio.get(), 0);

  if (!_RecordAudio) {
    GameManagerSpell::Provide().ShowMsg(hasMicrophone ? "没有听到声音，请按住话筒再读一遍"
                                                      : "没有找到麦克风，请检查设备和录音权限");
  } else if (RecordMicSpell::SaveRecord(_RecordAudio.get(), ShownContents(),
                                        RecordMicSpell::EncodeFormat::Wave)) {
    co_await Seconds{1};
    checkRecorded(curIndex);
  } else {
    GameManagerSpell::Provide().ShowMsg("录音保存失败，请检查存储空间");
  }
  isTouched = true;
}

// Animation "1" leads over to "2" while the child speaks. The dimming goes when "3" has ended, and
// only then do the card buttons react again, because Press checks _black_bg_active.
void Read_Main::recorderAnimationEventHandler(const std::string& animation) {
  if (animation == "1") recording->Play("2");
  if (animation != "3") return;
  recording->object->SetActive(false);
  SetBlackBgActive(false);
}

Task Read_Main::playRecrodedAudio() {
  const std::string path = ReadResource::RecordingPath(ShownContents());
  LogInfo("{}", path);
  const Asset<Clip> clip = AudioClipService::GetOnWWW(path, AudioType::WAV, ShownContents());
  // Leaves before any flag is set, since otherwise nothing would unblock the screen again.
  if (!clip) co_return;
  isTouched = false;
  _mask_enable = true;
  SetBlackBgActive(true);
  listening->object->SetActive(true);
  listening->Play("2");
  PlayOneShot(clip);
  co_await Seconds{clip->Length()};
  SetBlackBgActive(false);
  listening->object->SetActive(false);
  _mask_enable = false;
  isTouched = true;
}

// Plays the feedback after the child has judged its own reading. The judgement is saved before, because the
// child may leave during the feedback.
Task Read_Main::Judge(Ref<Object> button, bool isRight) {
  if (isRight) LogInfo("rigth");
  if (question) question->Stop();
  // Prevents a second judgement during the feedback; CloseDialog sets isTouched again.
  isTouched = _check_enable = false;
  Shown()._isChecked = isRight;
  Preferences::Set(ReadResource::MarkKey(ShownContents()), isRight ? 1 : 0);
  checkIsRight();
  checkReadCheckEnd();
  ShowPicture(button, isRight ? "read_right" : "read_wrong");
  PlaySound(isRight ? "Audios/Effects/right" : "Audios/Read/again");
  co_await Seconds{1};
  ShowPicture(button, button->Name());
  CloseDialog();
  if (std::ranges::all_of(_chracterList, &Read_Character::_isChecked)) PlaySound("Audios/Read/done");
}

// Marks outlast the activity, so judging a card right again in a finished list submits the result
// once more.
void Read_Main::checkReadCheckEnd() const {
  if (std::ranges::all_of(_chracterList, &Read_Character::_isChecked)) SubmitResult();
}

void Read_Main::SubmitResult() {
  ProgressService& progress = ProgressService::getInstance();
  // The same test as in ReadResource::ConfigPath, so the progress counts for the activity whose
  // cards were shown.
  if (levelId < 1) progress.UpdateProgressForIndex(readIndex, LevelResTypeSpell::Read, 100);
  else progress.UpdateProgressForLevel(levelId, LevelResTypeSpell::Read, 100, 0);
}

}  // namespace sprout
