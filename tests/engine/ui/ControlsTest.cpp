#include "Screen.h"
#include "engine/ui/Button.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Slider.h"
#include "engine/ui/TextInput.h"
#include "engine/ui/Toggle.h"

namespace sprout {
namespace {

class ControlsTest : public ScreenTest {
 protected:
  static void Tap(Vec2 at) {
    Press(at);
    Release(at);
  }
  static void Type(WindowEvent::Kind kind, std::string text, int cursor = 0) {
    WindowEvent event{kind};
    event.text = std::move(text);
    event.cursor = cursor;
    Window::AddEvent(event);
    Frames(1);
  }
};

TEST_F(ControlsTest, ButtonsShowAPressAndClickOnlyWhenEnabled) {
  auto face = Picture::Blank(4, 4), sunk = Picture::Blank(4, 4), asleep = Picture::Blank(4, 4);
  Object* object = Put("button", {0, 0, 100, 100});
  auto* image = object->Add<Image>();
  image->picture = face;
  Object* caption = Put("caption", {0, 20, 100, 50}, object);
  auto* button = object->Add<Button>();
  button->pressed = sunk;
  button->asleep = Asset(asleep);
  int clicks = 0;
  button->click.Add([&] { ++clicks; });
  Press({50, 50});
  EXPECT_TRUE(image->Shows(sunk));
  EXPECT_EQ(caption->AnchoredPosition().y, 14);
  Drag({150, 50});
  EXPECT_TRUE(image->Shows(face)) << "the finger has left it";
  EXPECT_EQ(caption->AnchoredPosition().y, 20);
  Release({150, 50});
  EXPECT_EQ(clicks, 0);
  Tap({50, 50});
  EXPECT_EQ(clicks, 1);

  button->interactable = false;
  EXPECT_TRUE(image->Shows(asleep));
  Tap({50, 50});
  button->interactable = true;
  EXPECT_TRUE(image->Shows(face));
  auto* group = canvas->Add<CanvasGroup>();
  group->interactable = false;
  button->Click();
  EXPECT_EQ(clicks, 1);
  group->interactable = true;
  Press({50, 50});
  object->SetActive(false);
  Release({50, 50});
  EXPECT_EQ(clicks, 1);
  EXPECT_TRUE(image->Shows(face));
}

TEST_F(ControlsTest, SlidersKeepTheirExactValueAndReportChanges) {
  Object* object = Put("slider", {0, 0, 120, 20});
  Object* knob = Put("knob", {0, 0, 20, 20}, object);
  auto* slider = object->Add<Slider>();
  slider->knob = knob;
  slider->max = 4;
  std::vector<float> heard;
  slider->changed.Add([&](float value) { heard.push_back(value); });
  slider->value = 0.1234567f;
  EXPECT_EQ(slider->value, 0.1234567f);
  slider->Set(2);
  slider->Set(2);
  slider->Set(9);
  EXPECT_EQ(heard, (std::vector<float>{2, 4}));
  EXPECT_EQ(knob->LocalPosition().x, 110);
  slider->value = NAN;  // NaN is the result of 0 / 0, for example while a film's length is unknown
  EXPECT_EQ(slider->value, 0);

  slider->whole = true;
  heard.clear();
  Press({35, 10});
  Drag({52, 10});
  Drag({64, 10});
  Release({64, 10});
  EXPECT_EQ(heard, (std::vector<float>{1, 2}));

  auto* copy = Clone(object, canvas)->Get<Slider>();
  copy->value = 0;
  EXPECT_EQ(copy->knob.get()->Parent(), copy->object);
  EXPECT_EQ(slider->value, 2);
}

TEST_F(ControlsTest, ExactlyOneToggleOfAGroupIsOn) {
  auto* group = canvas->Add<ToggleGroup>();
  std::string heard;
  Toggle* toggles[3];
  for (int i = 0; i < 3; ++i) {
    toggles[i] = Put("toggle", {i * 100.f, 0, 90, 90})->Add<Toggle>();
    toggles[i]->group = group;
    toggles[i]->changed.Add([&heard, i](bool on) { heard += fmt::format("{}{} ", i, on ? "+" : "-"); });
  }
  toggles[0]->on = true;
  EXPECT_EQ(heard, "") << "a silent write";
  Tap({250, 50});
  Tap({250, 50});
  EXPECT_EQ(heard, "0- 2+ ");
  EXPECT_EQ(group->Active(), std::vector<Toggle*>{toggles[2]});
}

TEST_F(ControlsTest, TextsAreTypedWithAnInputMethod) {
  Object* object = Put("input", {0, 0, 100, 50});
  Text* label = Put("label", {0, 0, 100, 50}, object)->Add<Text>();
  label->size = 20;
  label->anchor = TextAnchor::MiddleLeft;
  auto* input = object->Add<TextInput>();
  input->limit = 6;
  std::string heard;
  input->changed.Add([&](std::string text) { heard += text + " "; });
  input->ended.Add([&](std::string text) { heard += text + "! "; });
  Type(WindowEvent::TextTyped, "x");
  Tap({50, 25});
  Type(WindowEvent::TextTyped, "小<b>");
  Type(WindowEvent::KeyDown, "Home");
  Type(WindowEvent::TextComposed, "ni", 2);
  EXPECT_EQ(label->text, "ni小<b>");
  EXPECT_EQ(input->text, "小<b>");
  Type(WindowEvent::KeyDown, "Backspace");  // the input method uses this key itself
  Type(WindowEvent::TextTyped, "你们好");
  EXPECT_EQ(input->text, "你们小<b>");
  Type(WindowEvent::KeyDown, "Backspace");
  Type(WindowEvent::KeyDown, "Space");
  EXPECT_FALSE(Keys::WentDown(Key::Space)) << "typed, not pressed";
  EXPECT_EQ(heard, "小<b> 你们小<b> 你小<b> ");
  heard.clear();
  Tap({300, 25});
  EXPECT_EQ(heard, "你小<b>! ");
  Type(WindowEvent::KeyDown, "Space");
  EXPECT_TRUE(Keys::WentDown(Key::Space));
  input->typing = Typing::Secret;
  EXPECT_EQ(label->text, "•••••");
}

}  // namespace
}  // namespace sprout
