#include "engine/ui/WebPage.h"

#include "engine/files/Digest.h"
#include "engine/ui/ScrollView.h"
#include "tests/TestFolder.h"
#include "tests/TestServer.h"
#include "tests/engine/ui/Screen.h"

namespace sprout {

class WebPageTest : public ScreenTest {
 protected:
  void SetUp() override {
    ScreenTest::SetUp();
    Object* view = Put("view", {0, 0, 400, 200});
    view->Add<ScrollView>()->horizontal = false;
    Object* window = Put("window", {0, 0, 400, 200}, view);
    Object* content = Put("content", {0, 0, 400, 200}, window);
    content->SetPivot({0, 1});
    content->SetAnchors({0, 1}, {0, 1});
    content->SetAnchoredPosition({0, 0});
    content->Add<TouchArea>();
    page = content->Add<WebPage>();
  }
  void Tap(Vec2 at) {
    Press(at);
    Release(at);
    Frames(1);
  }
  WebPage* page;
};

TEST_F(WebPageTest, IsAsHighAsItsTextAndKnowsItsLinks) {
  std::string text;
  for (int i = 0; i < 100; ++i) text += "字，";
  std::vector<std::string> messages;
  page->message.Add([&](std::string link) { messages.push_back(link); });
  page->ShowHtml(
      "<title>书</title><body style='margin:0;font-size:20px;line-height:20px'>"
      "<a href='app:read?page=2'>读一读</a><br>写一写<div>" +
      text + "</div>");
  EXPECT_EQ(page->Title(), "书");
  EXPECT_NEAR(page->object->Size().y, 2 * 20 + 10 * 20, 4) << "twenty signs in a line";
  Tap({30, 190});
  Tap({200, 190});
  EXPECT_EQ(messages, (std::vector<std::string>{"app:read?page=2"}));
}

TEST_F(WebPageTest, NestedTablesDoNotTakeLong) {
  std::string text;
  for (int i = 0; i < 200; ++i) text += "<TABLE width=90%><tr><td>";
  page->ShowHtml(text + "<p style='height:300px'>x</p>");
  EXPECT_GE(page->object->Size().y, 300);
}

// Downloaded scenes can call `Load` and `ShowHtml` without any script, so these methods must check the paths.
TEST_F(WebPageTest, ShowsOnlyFilesOfPackages) {
  TestFolder folder;
  for (auto [name, isShown] : {std::pair{"data/Item7/page.htm", true},
                               {"data/preferences", false},
                               {"data/Item7/%2e%2e/preferences", false},
                               {"outside.htm", false}}) {
    folder.Put(UnescapeUrl(name), "<title>seen</title>");
    const std::string address = "file://" + folder / name;
    page->ShowHtml("<img src='" + address + "'>");
    EXPECT_EQ(RunningRequests() > 0, isShown) << name;
    page->Load(address);
    AwaitAll();
    EXPECT_EQ(page->Title() == "seen", isShown) << name;
  }
}

TEST_F(WebPageTest, DownloadsStylesAndFollowsLinks) {
  HttpServer server;
  server.Get("/book/one.htm", [](auto&, auto& reply) {
    reply.set_content(
        "<link rel=stylesheet href=../page.css><a href=two.htm>二</a><a href=file:///etc/passwd>不</a>",
        "text/html");
  });
  server.Get("/book/two.htm",
             [](auto&, auto& reply) { reply.set_content("<title>二</title>", "text/html"); });
  server.Get("/page.css", [](auto&, auto& reply) {
    reply.set_content("body { margin: 0 } a { display: block; height: 50px }", "text/css");
  });
  server.Start();
  std::vector<int> finished;
  page->finished.Add([&](int status) { finished.push_back(status); });
  page->Load(server / "book/one.htm");
  AwaitAll();
  Tap({10, 130});
  EXPECT_EQ(RunningRequests(), 0) << "no file of this device";
  Tap({10, 170});
  AwaitAll();
  EXPECT_EQ(page->Title(), "二");
  EXPECT_TRUE(page->GoBack());
  AwaitAll();
  EXPECT_EQ(page->Url(), server / "book/one.htm");
  EXPECT_EQ(finished, (std::vector<int>{200, 200, 200}));
  EXPECT_FALSE(page->GoBack());
}

}  // namespace sprout
