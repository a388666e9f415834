#pragma once
// Shows a web page without scripts, such as agreements and guides. It belongs in a scroll view and is as high
// as its text. Links open in the same place.
#include "engine/core/Event.h"
#include "engine/draw/Visual.h"
#include "engine/ui/Pointer.h"

namespace sprout {

class WebPage : public Visual, public PointerTarget {
 public:
  WebPage();
  ~WebPage() override;
  void Load(std::string url);
  // `url` is the base for relative addresses in the page.
  void ShowHtml(std::string html, std::string url = {});
  const std::string& Url() const { return url; }
  const std::string& Title() const { return title; }
  bool GoBack();  // returns to the page before; false if there is none

  Event<int> finished;         // raised with the HTTP status, or 0 without an answer
  Event<std::string> message;  // raised when a link is tapped whose target is no web address

  void Update() override;
  void Draw(Painter& painter) override;
  void OnPointerClick(const PointerEvent& event) override;

 private:
  DESCRIBED;
  struct Document;
  void Fetch(std::string address);
  void Follow(const std::string& link);
  void LayOut();
  std::string url, title, html;
  std::vector<std::string> visited;
  std::unique_ptr<Document> document;
  int loading = 0;  // the number of the latest request; answers to earlier ones are ignored
  float width = 0;
};

}  // namespace sprout
