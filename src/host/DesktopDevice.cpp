#include "host/DesktopDevice.h"

#include <SDL.h>

#include "engine/app/App.h"
#include "engine/core/Frame.h"
#include "engine/core/World.h"
#include "engine/device/SimulatedDevice.h"
#include "engine/motion/Tween.h"
#include "engine/scene/Template.h"
#include "engine/sound/Microphone.h"
#include "host/DeviceLogins.h"
#include "host/DevicePhotos.h"
#include "host/DevicePlayer.h"
#include "host/DeviceRecorder.h"
#include "host/DeviceScreens.h"
#include "host/DeviceSharing.h"
#include "host/DeviceWebView.h"
#include "platform/DataConverter.h"
#include "platform/PathHelper.h"
#include "ui/Say.h"

namespace sprout {
namespace {

using Arguments = std::span<const Value>;

// Covers the whole screen while the pinyin sub-app changes from one scene to another; see
// TransitionNativeSpell.
Value ShowMask(Arguments) {
  Object* mask = FindObject("DeviceMask");
  if (!mask && (mask = Create("Prefabs/Loading/DeviceMask"))) {
    mask->SetName("DeviceMask");
    World::Keep(mask);
  }
  After(
      0.4, [] { SendToObject("GameManagerSpell", "FinishShowTransitionCallback", ""); }, nullptr,
      TimeKind::Real);
  return {};
}
Value RemoveMask(Arguments) {
  if (Object* mask = FindObject("DeviceMask"))
    FadeTo(mask, 0, {.time = 0.3f, .end = [mask = Ref(mask)] { Destroy(mask); }});
  SendToObject("GameManagerSpell", "FinishHideTransitionCallback", "");
  return {};
}

Value OpenPage(Arguments arguments) {
  std::string address = arguments.empty() ? "" : DataConverter::ToString(arguments[0]);
  if (!address.starts_with("https://") && !address.starts_with("http://")) return {};
  if (address.find(".sprout.test/") != address.npos) {
    ShowDevicePage(address);
    return {};
  }
  const char* driver = SDL_GetCurrentVideoDriver();
  if (driver && std::string_view(driver) != "offscreen") SDL_OpenURL(address.c_str());
  return {};
}

Value ReceiveTextMessage(Arguments arguments) {
  ShowTextMessage(DataConverter::ToString(arguments[0]), DataConverter::ToString(arguments[1]));
  return {};
}

Value NoStore(Arguments) {
  ShowMsg("这台电脑上没有应用商店，请在手机或平板上打开。");
  return {};
}
// Opens the page of an application in the app store. The arguments are its package name and its download
// address.
Value OpenStore(Arguments arguments) {
  const bool hasAddress = arguments.size() > 1 && !DataConverter::ToString(arguments[1]).empty();
  return hasAddress ? OpenPage(arguments.subspan(1)) : NoStore(arguments);
}
Value WriteToLog(Arguments arguments) {
  if (!arguments.empty()) LogInfo("{}", DataConverter::ToString(arguments[0]));
  return {};
}
// Returns -1 if the screen never turns off by itself. Otherwise returns -2: the system's setting decides when
// it does.
Value GetSleepTimeout(Arguments) { return SDL_IsScreenSaverEnabled() ? -2 : -1; }
Value SetSleepTimeout(Arguments arguments) {
  if (arguments[0] == Value(-1)) SDL_DisableScreenSaver();
  else SDL_EnableScreenSaver();
  return {};
}

// Saves a learner's results that a phone would send to other people. A message says where the file is, since
// a desktop computer can't share them.
Value KeepSharedCourse(Arguments arguments) {
  const std::string path = PathHelper::GetSaveDirectory(AppType::Knowledge) + "Shared/course.json";
  Work([path, data = DataConverter::ToString(arguments[0])] { return bool(WriteFile(path, data)); },
       [path](bool isKept) {
         ShowMsg(isKept ? "这台电脑不能分享，学习成果已保存到：\n" + path : "学习成果没能保存。");
       });
  return {};
}

// Starts the login screen's music, unless the scene already plays some.
Value PlayLoginMusic(Arguments) {
  if (std::ranges::any_of(FindAll<AudioSource>(), &AudioSource::loop)) return {};
  auto* music = Object::Create("LoginBgm")->Add<AudioSource>();
  music->loop = true;
  music->Play(Load<Clip>("Audios/Music/home"));
  return {};
}
Value StopLoginMusic(Arguments) {
  if (Object* music = FindObject("LoginBgm")) Destroy(music);
  return {};
}

Value Nothing(Arguments) { return {}; }
Value Yes(Arguments) { return true; }
Value One(Arguments) { return 1; }
Value HasMicrophone(Arguments) { return Microphone::IsThere(); }

std::string TextAt(Arguments arguments, size_t index) {
  return index < arguments.size() ? DataConverter::ToString(arguments[index]) : "";
}
template <void (*act)()>
Value Do(Arguments) {
  act();
  return {};
}

template <DevicePlayer::Kind kind>
Value PlayFilm(Arguments arguments) {
  const bool isOpening = kind == DevicePlayer::Kind::Single && TextAt(arguments, 1) == "1";
  DevicePlayer::Get().Play(isOpening ? DevicePlayer::Kind::Opening : kind, TextAt(arguments, 0));
  return {};
}
Value SetChapters(Arguments arguments) {
  DevicePlayer::Get().SetChapters(TextAt(arguments, 0));
  return {};
}
void AllowSkip() { DevicePlayer::Get().AllowSkip(); }

template <bool warns>
Value StartRecording(Arguments arguments) {
  DeviceRecorder::Start(TextAt(arguments, 0), TextAt(arguments, 1), TextAt(arguments, 2));
  if (warns) DeviceRecorder::WarnWithoutMicrophone();
  return {};
}

constexpr std::pair<const char*, Value (*)(Arguments)> Answers[] = {
    {"showMaskView", ShowMask},
    {"removeMaskView", RemoveMask},
    {"OpenUrl", OpenPage},
    {"ShowWebService", OpenPage},
    {"ShowWebExtension", OpenPage},
    {"GoKdvSpecial", OpenPage},
    {"Fingerpost", OpenPage},
    {"JumpBrowser", OpenPage},
    {"KonwledgeIntroduce", OpenPage},
    {"KonwledgeShare", KeepSharedCourse},
    {"PlayLoginBgm", PlayLoginMusic},
    {"StopLoginBgm", StopLoginMusic},
    {"GetSleepTimeout", GetSleepTimeout},
    {"SetSleepTimeout", SetSleepTimeout},
    {"ReceiveTextMessage", ReceiveTextMessage},
    {"LogDebug", WriteToLog},
    {"GoToScore", OpenStore},
    {"JumpAppStore", NoStore},
    {"showVieoWithProgressCmd", PlayFilm<DevicePlayer::Kind::Lesson>},
    {"showVieoNoProgressCmd", PlayFilm<DevicePlayer::Kind::Story>},
    {"showOpeningVieoCmd", PlayFilm<DevicePlayer::Kind::Single>},
    {"getVideoInfo", SetChapters},
    {"LoadResComplete", Do<AllowSkip>},
    {"StartRecordEngine", StartRecording<true>},
    {"NewStartRecordEngine", StartRecording<false>},
    {"NewPlayRecordEngine", Do<DeviceRecorder::PlayBack>},
    {"StopRecordEngine", Do<DeviceRecorder::Score>},
    {"NewStopRecordEngine", Do<DeviceRecorder::Score>},
    {"resolveStopRecord", Do<DeviceRecorder::Release>},
    {"IsAudioPermissions", HasMicrophone},
    {"isOpenUse", Yes},  // only the pinyin sub-app calls this function
    {"getBackDownloadValue", One},
    // The following functions do nothing on a desktop computer.
    {"checkIsPad", Nothing},
    {"setCommonPath", Nothing},
    {"CopyOpeningVideo", Nothing},
    {"setPlaySpell", Nothing},
    {"getTestUserInfo", Nothing},
    {"isTestDeeplink", Nothing},
    {"isNeedHideWhenLoading", Nothing},
    {"ApplicationAuthority", Nothing},
    {"SplashAgreement", Nothing},
    {"SetOrientation", Nothing},
    {"SetCameraProportion", Nothing},
    {"CheckEnvAvailable", Nothing},  // a desktop computer has no phone carrier that could log the user in
    {"GetPushToken", Nothing},
    // A desktop computer has no advertising identifier, so advertisers aren't told about installations.
    {"getStrOaid", Nothing},
    {"ActivationSucceeded", Nothing},
};

}  // namespace

void UseDesktopAnswers() {
  auto* device = dynamic_cast<SimulatedDevice*>(&HostDevice::Get());
  if (!device) return;
  AddLoginAnswers(device->answers);
  AddPhotoAnswers(device->answers);
  AddSharingAnswers(device->answers);
  AddWebViewAnswers(device->answers);
  for (auto& [method, answer] : Answers)
    if (!device->answers.Find(method)) device->answers[method] = Value::Function(answer);
}

}  // namespace sprout
