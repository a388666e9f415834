/*
 * Decides whether the start advert is wanted, loads its two pictures and lays out its button from
 * stored settings. IsWanted is to be asked first; Prepare then checks the layout and starts both
 * downloads, and its callback tells the caller whether there is something to Show. Phones and pads
 * have separate pictures, sizes and positions, but share the anchor name and the switches.
 */
#include "startup/splash/SplashAdvert.h"

#include "accounts/Membership.h"
#include "platform/ApplicationUtil.h"
#include "platform/DataConverter.h"
#include "platform/PreferenceKeys.h"
#include "resources/loading/AsyncImageBehaviour.h"

namespace sprout {
namespace {

struct Settings {
  PreferenceKey<std::string> picture, button, size, position;
};
const Settings& OfThisDevice() {
  static constexpr Settings phone{UserDefaultKey::v3AdMobileImage, UserDefaultKey::adMobileBtnImage,
                                  UserDefaultKey::adMobileBtnSize, UserDefaultKey::mobilePosition};
  static constexpr Settings pad{UserDefaultKey::v3AdPadImage, UserDefaultKey::adPadBtnImage,
                                UserDefaultKey::adPadBtnSize, UserDefaultKey::padPosition};
  return ApplicationUtil::IsDeviceForPad() ? pad : phone;
}

// Reads two numbers that are separated by a comma, such as "120,40".
std::optional<Vec2> ReadPair(std::string_view text) {
  size_t comma = text.find(',');
  if (comma == text.npos) return {};
  // This value stands for a half that is no number: ToFloat gets it as the fallback, and one such
  // half is enough to reject the pair.
  constexpr float None = -1e9f;
  Vec2 pair{DataConverter::ToFloat(std::string(text.substr(0, comma)), None),
            DataConverter::ToFloat(std::string(text.substr(comma + 1)), None)};
  if (pair.x == None || pair.y == None) return {};
  return pair;
}

}  // namespace

std::pair<Vec2, Vec2> ReturnAnchorPresets(std::string_view name) {
  // Anchors run from 0 at the left or bottom to 1 at the right or top. Two equal anchors form a
  // point; "HorStretchTop" has (0, 1) and (1, 1) and so spans the whole width at the top.
  static const std::map<std::string_view, std::pair<Vec2, Vec2>> presets{
      {"TopLeft", {{0, 1}, {0, 1}}},
      {"TopCenter", {{0.5f, 1}, {0.5f, 1}}},
      {"TopRight", {{1, 1}, {1, 1}}},
      {"MiddleLeft", {{0, 0.5f}, {0, 0.5f}}},
      {"MiddleCenter", {{0.5f, 0.5f}, {0.5f, 0.5f}}},
      {"MiddleRight", {{1, 0.5f}, {1, 0.5f}}},
      {"BottomLeft", {{0, 0}, {0, 0}}},
      {"BottonCenter", {{0.5f, 0}, {0.5f, 0}}},  // this name is misspelled in the server's settings, too
      {"BottomRight", {{1, 0}, {1, 0}}},
      {"BottomStretch", {{0, 0}, {1, 0}}},
      {"VertStretchLeft", {{0, 0}, {0, 1}}},
      {"VertStretchRight", {{1, 0}, {1, 1}}},
      {"VertStretchCenter", {{0.5f, 0}, {0.5f, 1}}},
      {"HorStretchTop", {{0, 1}, {1, 1}}},
      {"HorStretchMiddle", {{0, 0.5f}, {1, 0.5f}}},
      {"HorStretchBottom", {{0, 0}, {1, 0}}},
      {"StretchAll", {{0, 0}, {1, 1}}}};
  auto found = presets.find(name);
  // "MiddleCenter" has to stay in the map, because `at` throws if the key is missing.
  return found == presets.end() ? presets.at("MiddleCenter") : found->second;
}

bool SplashAdvert::IsWanted() {
  // v3AdActive works the other way round from v3AdEnable: 0 allows the advert, and
  // SplashScene::ClickBenotin sets it to 1.
  return UserDefaultKey::v3AdEnable.Get() != 0 && Membership.IsLogin() &&
         UserDefaultKey::v3AdActive.Get() == 0 && !OfThisDevice().picture.Get().empty();
}

bool SplashAdvert::PlaceButton(std::string_view size, std::string_view position) {
  // Both texts are read before the button is touched, so invalid settings leave it unchanged.
  auto extent = ReadPair(size), place = ReadPair(position);
  if (!extent || !place) return false;
  auto [min, max] = ReturnAnchorPresets(UserDefaultKey::adAlign.Get());
  button->object->SetAnchors(min, max);
  button->object->SetSize(*extent);
  button->object->SetAnchoredPosition(*place);
  return true;
}

void SplashAdvert::Prepare(std::function<void(bool)> ready) {
  const Settings& settings = OfThisDevice();
  if (!PlaceButton(settings.size.Get(), settings.position.Get())) return ready(false);
  auto* pictures = AsyncImageBehaviour::Instance();
  pictures->GetTexture2D(settings.button.Get(), [self = Ref(this)](Asset<Picture> loaded) {
    if (!self || !loaded) return;
    self->button->picture = loaded;
    // Makes the button visible; it stays transparent if its picture can't be loaded.
    self->button->color = Color{1, 1, 1, 1};
  });
  // This picture alone decides the answer; the button's picture may come later or not at all. If
  // the advert no longer exists by then, `ready` isn't called, so the caller needs its own time
  // limit.
  pictures->GetTexture2D(settings.picture.Get(), [self = Ref(this), ready](Asset<Picture> loaded) {
    if (!self) return;
    if (loaded) self->picture->picture = loaded;
    ready(loaded != nullptr);
  });
}

void SplashAdvert::Show() {
  object->SetActive(true);
  if (!ApplicationUtil::IsDeviceForPad()) return;
  // The offset is added to the present position, so Show should run once: a second call would move
  // btnBenotin from x = 150 to 200 after the first had moved it from 100.
  for (auto [shrinking, by] : {std::pair{btnBenotin, Vec2{50, 5}}, {btnSkip, Vec2{30, 5}}}) {
    shrinking->SetLocalScale(0.8f);
    shrinking->SetAnchoredPosition(shrinking->AnchoredPosition() + by);
  }
}

DESCRIBE(SplashAdvert, Field(picture), Field(button), Field(btnBenotin), Field(btnSkip));

}  // namespace sprout
