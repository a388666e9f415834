/*
 * Rebuilds a text of screen size, aspect ratio, user id and added lines in each update, and hands
 * it to the view only if it changed. The added lines come from one list shared by all instances,
 * which grows until Clean empties it.
 */
#include "ui/InfoLogger.h"

#include "engine/core/Json.h"
#include "engine/draw/Window.h"
#include "engine/files/Preferences.h"
#include "platform/PreferenceKey.h"

namespace sprout {

constexpr PreferenceKey<int> KnowledgeUserIdKey{{"user_id"}};

DESCRIBE(InfoLogger, Field(view));

static std::vector<std::function<std::string()>> providers;

void InfoLogger::AddLog(std::function<std::string()> provider) { providers.push_back(std::move(provider)); }
void InfoLogger::Clean() { providers.clear(); }
// Pads with zeros: 42 becomes "00042", while 1234567 stays whole.
std::string InfoLogger::GetID() { return fmt::format("{:05}", KnowledgeUserIdKey.Get(1)); }

void InfoLogger::Update() {
  if (!view) return;
  Vec2 screen = Window::Size();
  std::string text = fmt::format("分辨率: {} x {}\n缩放: {}\n用户id: {}", screen.x, screen.y,
                                 NumberText(screen.x / screen.y), GetID());
  // Nothing is put between the parts, so a provider has to supply its own line break.
  for (auto& provider : providers) text += provider();
  if (view->text != text) view->SetText(std::move(text));
}

}  // namespace sprout
