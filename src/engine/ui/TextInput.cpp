/*
 * Edits a line of text at a cursor and mirrors it into a label. The real text, the unfinished text
 * of the input method and the cursor are kept apart; FieldsChanged merges them into what the label
 * shows, then ShowMarks updates the cursor and the typing area. Typed events end in Insert or
 * Erase, which change the text and let Report raise the event. Positions count whole characters,
 * so the text is converted to UTF-32 before it is edited.
 */
#include "engine/ui/TextInput.h"

#include "engine/core/Type.h"
#include "engine/draw/Canvas.h"
#include "engine/text/Characters.h"

namespace sprout {

// Draws the cursor, and a line under the text that the input method is still composing.
class TypingMarks : public Visual {
 public:
  Ref<TextInput> input;
  void Draw(Painter& painter) override {
    Text* label = input ? input->label.get() : Ref<Text>();
    if (!label || !input->hasFocus) return;
    float size = label->size;
    int length = CountCharacters(input->composed);
    // FieldsChanged inserts the unfinished text into the label at the cursor, so its characters
    // begin at that index.
    for (Box box : label->Boxes(input->cursor, input->cursor + length))
      painter.Rectangle({box.x, box.y, box.width, size / 15}, {});
    Vec2 at = label->Layout().Gap(input->cursor + input->composedCursor);
    if (input->cursorShows)
      painter.Rectangle({at.x - size / 24, at.y - size * 0.2f, size / 12, size * 1.1f}, {});
  }
};

// Without a label there is nothing to show, and no marks are added. The marks sit on the label's
// own object and thus move with the text; the mask cuts off what is wider than the field.
void TextInput::Awake() {
  Control::Awake();
  if (!label.get()) label = object->GetBelow<Text>(true);
  if (!label.get()) return;
  Text& shown = *label.get();
  shown.tags = shown.wraps = false;
  auto* marks = shown.object->Add<TypingMarks>();
  marks->input = this;
  marks->color = shown.color;
  if (!object->Get<Mask>()) object->Add<Mask>();
}

void TextInput::FieldsChanged() {
  std::u32string characters = ToCharacters(text.get());
  // The text can be replaced from outside by a shorter one. Insert relies on this limit, because
  // inserting beyond the end of a string throws.
  cursor = std::min<int>(cursor, characters.size());
  if (!object || !label.get()) return;
  if (typing == Typing::Secret) characters.assign(characters.size(), U'•');
  characters.insert(cursor, ToCharacters(composed));
  label.get()->text = FromCharacters(characters);
  // Tests the merged text, so the hint also disappears while the input method is composing the
  // first characters.
  if (hint) hint->SetActive(characters.empty());
  ShowMarks();
}

// Shows the cursor and tells the input method where it is.
void TextInput::ShowMarks() {
  ScreenChanged();
  if (!hasFocus) return;
  // Restarts with a visible cursor after each change, so it can be seen while it moves.
  cursorShows = true;
  Text& shown = *label.get();
  Object& line = *shown.object;
  float at = object->ToLocal(line.ToWorld(shown.Layout().Gap(cursor + composedCursor))).x,
        rim = shown.size / 4;
  Box box = object->LocalBox();
  // Moves the line just far enough to keep the cursor a quarter of the text size inside the field.
  // With a right edge at 100, a size of 40 and the cursor at 120, the shift is 90 - 120 = -30.
  float shift = at > box.Right() - rim ? box.Right() - rim - at : at < box.x + rim ? box.x + rim - at : 0;
  if (shift != 0) line.SetLocalPosition(line.LocalPosition() + Vec3(shift, 0));
  Box place = object->WorldBounds();
  Canvas* canvas = Canvas::Of(*object);
  // Window needs the field's place on the screen. Without a camera, the world bounds are passed on
  // as they are.
  if (Camera* camera = canvas ? canvas->Root()->GetCamera() : Camera::Main())
    place = Box::Around(camera->WorldToScreen(Vec2{place.x, place.y}),
                        camera->WorldToScreen(Vec2{place.Right(), place.Top()}));
  Window::StartTyping(place);
}

void TextInput::OnSelected(bool selected) {
  // A field that doesn't react can't gain the focus, but can still lose it.
  if (selected == hasFocus || (selected && !Reacts())) return;
  hasFocus = selected;
  composed.clear();
  composedCursor = 0;
  blinking.Cancel();
  if (selected) {
    cursor = CountCharacters(text.get());
    blinking = Every(
        0.5,
        [this] {
          cursorShows = !cursorShows;
          ScreenChanged();
        },
        this, TimeKind::Real);
  } else {
    Window::StopTyping();
  }
  // Takes discarded unfinished text out of the label before the listeners of `ended` hear of the
  // final text.
  FieldsChanged();
  if (!selected) ended.Raise(text);
}

void TextInput::OnDisable() {
  if (hasFocus) Pointer::Select(nullptr);
}

void TextInput::OnPointerDown(const PointerEvent& event) {
  if (!hasFocus || !label.get()) return;
  cursor = label.get()->Layout().CharacterAt(event.On(*label.get()->object));
  FieldsChanged();
}

// Takes the text from before the edit, so that an edit without effect raises no event. The label
// is brought up to date before listeners run.
void TextInput::Report(std::string before) {
  FieldsChanged();
  if (text.get() != before) changed.Raise(text);
}

void TextInput::Insert(std::string_view typed) {
  std::u32string all = ToCharacters(text.get()), added = ToCharacters(typed);
  // Control characters such as line breaks and tabs are dropped, which keeps pasted text on one
  // line.
  std::erase_if(added,
                [&](char32_t c) { return c < U' ' || (typing == Typing::Digits && (c < U'0' || c > U'9')); });
  // Keeps the beginning of what still fits: with a limit of 10 and 8 characters present, pasting 5
  // adds 2. If the text is already too long, nothing is added.
  if (limit > 0) added.resize(std::min<size_t>(added.size(), std::max<int>(limit - int(all.size()), 0)));
  all.insert(cursor, added);
  std::string before = text;
  cursor += added.size();
  text = FromCharacters(all);
  Report(before);
}

// The range may lie partly outside the text. Delete at the end asks for one character too many,
// which is cut to an empty range and raises no event.
void TextInput::Erase(int from, int to) {
  std::u32string all = ToCharacters(text.get());
  from = std::clamp<int>(from, 0, all.size());
  to = std::clamp<int>(to, from, all.size());
  all.erase(from, to - from);
  std::string before = text;
  cursor = from;
  text = FromCharacters(all);
  Report(before);
}

// Unfinished text is only stored and shown; it enters `text` when the input method sends the final
// characters, which replace it.
void TextInput::OnTyped(const WindowEvent& event) {
  if (!Reacts()) return;
  if (event.kind == WindowEvent::TextComposed) {
    composed = event.text;
    composedCursor = std::clamp(event.cursor, 0, CountCharacters(composed));
    FieldsChanged();
  }
  if (event.kind == WindowEvent::TextTyped) {
    composed.clear();
    composedCursor = 0;
    Insert(event.text);
  }
  // Ignores keys while the input method has unfinished text, because it handles them itself.
  if (event.kind != WindowEvent::KeyDown || !composed.empty()) return;
  const std::string& key = event.text;
  int length = CountCharacters(text.get());
  if (key == "Backspace" && cursor > 0) Erase(cursor - 1, cursor);
  if (key == "Delete") Erase(cursor, cursor + 1);
  if (key == "Return" || key == "Keypad Enter" || key == "Escape") return Pointer::Select(nullptr);
  if (event.control && key == "V") Insert(Window::Clipboard());
  if (event.control && key == "C" && typing != Typing::Secret) Window::SetClipboard(text);
  // Keys that don't move the cursor leave `to` equal to it, so the method ends below without a
  // second refresh after an edit. Left at the start gives -1, which is limited to 0.
  int to = key == "Left"    ? cursor - 1
           : key == "Right" ? cursor + 1
           : key == "Home"  ? 0
           : key == "End"   ? length
                            : cursor;
  if (to == cursor) return;
  cursor = std::clamp(to, 0, length);
  FieldsChanged();
}

DESCRIBE_ENUM(Typing, Anything, Digits, Secret);
DESCRIBE(TextInput, Base(Control), Field(text), Field(label), Field(hint), Field(typing), Field(limit),
         Field(changed), Field(ended), Method(SetText), Method(Focus));

}  // namespace sprout
