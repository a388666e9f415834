/*
 * Tests the path of the picture books from the back end's lists to the pages on screen. The
 * catalogue tests offer rows as replies, run a PicBookRequest on a host object and then read the
 * stored index, the preferences and the files in the catalogue folder. Books themselves are read
 * from test folders or archives, or parsed from JSON. Pictures and sounds are generated so that a
 * width or a length tells which one came out.
 */
#include "books/pages/PageBook.h"
#include "books/shelf/BookResService.h"
#include "books/shelf/PicBookItemManager.h"
#include "books/shelf/PicBookState.h"
#include "books/text/TextBook.h"
#include "engine/files/Archive.h"
#include "tests/Waiting.h"
#include "tests/net/ApiTest.h"

namespace sprout {
namespace {

using Texts = std::vector<std::string>;

std::string Png(int width) { return Picture::Blank(width, 2, {1, 0, 0, 1})->EncodePng(); }
std::string Sound(size_t samples) { return *Clip::FromSamples(std::vector<int16_t>(samples), 1000)->File(); }

class BookCatalogue : public ApiTest {
 protected:
  // The service is a single instance shared by the tests. It goes last, when no request or worker
  // can still report to it, and the next test starts without known packages.
  ~BookCatalogue() override {
    World::Clear();
    FinishRequests();
    FinishWorkers();
    BookResService::DestoryInstance();
  }
  // A rank above 0 also marks the book as elite.
  static std::string Row(int id, int category, const char* image, int rank = 0) {
    return fmt::format(R"({{"huiben_id":{},"category_id":{},"name":"n{}","rank":{},"elite":{},)"
                       R"("image":"https://cdn.sprout.test/p/{}"}})",
                       id, category, id, rank, rank > 0 ? 1 : 0, image);
  }
  void Offer(const char* list, const Texts& rows) {
    std::string text;
    for (const std::string& row : rows) text += (text.empty() ? "" : ",") + row;
    replies[list] = R"({"err_code":0,"data":[)" + text + "]}";
  }
  // Refreshes the catalogue of books. Returns how many missing pictures were downloaded for it.
  size_t Refresh() {
    // The request lives on this stack frame and its tasks run on the host, so both have to last
    // until it is complete and the remaining work has ended.
    PicBookRequest request;
    auto* host = Object::Create("host")->Add<BookHelper>();
    request.GetServerData(host, {});
    EXPECT_TRUE(PassUntil([&] { return request.IsComplete(); }, 0.1));
    Destroy(host->object);
    FinishRequests();
    FinishWorkers();
    return request.downloadTask.size();
  }
};

TEST_F(BookCatalogue, StoresTheIndexAndDownloadsOnlyMissingParts) {
  Offer("category", {Row(0, 7, "head.png"), Row(0, 9, "head2.png")});
  // Book 3 belongs to category 4, which is not offered, so it is dropped. Book 5 has a picture
  // name that cannot serve as a file name.
  Offer("list", {Row(1, 7, "a.png", 3), Row(2, 9, "dead.png", 5), Row(3, 4, "a.png"),
                 Row(4, 7, "page.png", 5), Row(5, 9, "..", 1)});
  replies["head.png"] = replies["head2.png"] = replies["/a.png"] = Png(4);
  replies["dead.png"] = "404";
  replies["page.png"] = "<html>no picture</html>";
  // Two category heads plus a, dead and page make five downloads.
  EXPECT_EQ(Refresh(), 5u);
  EXPECT_EQ(AskedFor("dead.png").size(), 3u);
  EXPECT_EQ(PicBookIndex::GetCategoryId(), (std::vector{7, 9}));
  EXPECT_EQ(PicBookIndex::GetHuibenId(7), (std::vector{1, 4}));
  EXPECT_EQ(PicBookIndex::GetListItemImgAddress(7), (Texts{"a", "page"}));
  EXPECT_TRUE(PicBookIndex::GetHuibenId(4).empty());
  // The ranks are 5, 5, 3 and 1, so the order is by rank across categories and not by id.
  EXPECT_EQ(PicBookIndex::GetElites().huiben_id, (std::vector{4, 2, 1, 5}));
  EXPECT_EQ(PicBookIndex::GetElites().Convert().at(2)->width(), 4);
  EXPECT_EQ(PicBookIndex::GetCategoryImgSprites().at(1)->name, "header_2");

  PicBookIndex::Pictures thumbnails;
  PicBookIndex::GetListItemSprites(7, [&](auto read) { thumbnails = read; });
  ASSERT_TRUE(Await([&] { return thumbnails.size() == 2; }));
  EXPECT_TRUE(thumbnails[0] && !thumbnails[1]) << "a bad one takes no other with it";

  // Only dead.png, which never arrived, and page.png, which is not a picture, are still missing.
  EXPECT_EQ(Refresh(), 2u);
  // Damages a stored picture. It then joins the two missing ones, which makes three downloads in
  // the next refresh.
  ASSERT_TRUE(WriteFile(PicBookCatalogueFolder() + "Category/7/a", "half a file"));
  EXPECT_FALSE(PicBookIndex::GetListItemSprites(7).at(0));
  EXPECT_EQ(Refresh(), 3u) << "what does not decode is fetched again";

  Preferences::Set(PicBookKeys::Section, 2);
  // Category 7 disappears although its books are still in the list. Its books and its folder must
  // go too, and the remembered section is dropped because it may no longer exist.
  Offer("category", {Row(0, 9, "head2.png")});
  Refresh();
  EXPECT_FALSE(Preferences::Has(PicBookKeys::Section));
  EXPECT_TRUE(PicBookIndex::GetHuibenId(7).empty());
  EXPECT_FALSE(FolderExists(PicBookCatalogueFolder() + "Category/7"));
}

TEST_F(BookCatalogue, AThousandBooksDoNotBlockAFrame) {
  Texts books;
  // The books name no picture, so the time measured is that of handling the lists. Ranks from 0 to
  // 8 give the sorting many ties.
  for (int id = 1; id <= 1000; ++id) books.push_back(Row(id, 7, "", id % 9));
  Offer("category", {Row(0, 7, "")});
  Offer("list", books);
  PicBookRequest request;
  auto* host = Object::Create("host")->Add<BookHelper>();
  request.GetServerData(host, {});
  double longest = 0;
  ASSERT_TRUE(Await([&] {
    // Keeps the slowest single frame, since an average would hide one long stall.
    longest = std::max(longest, Effort([] { RunFrame(0.016); }));
    return request.IsComplete();
  }));
  EXPECT_EQ(PicBookIndex::GetHuibenId(7).size(), 1000u);
  EXPECT_LT(longest, 0.3);
  RecordProperty("milliseconds", int(longest * 1000));
  Destroy(host->object);
}

TEST_F(BookCatalogue, PartsCanBeRefreshedAlone) {
  Offer("category", {Row(0, 7, "head.png")});
  Offer("list", {Row(1, 7, "a.png")});
  Offer("package",
        {R"({"huiben_id":1,"file":"https://a/1.zip"})", R"({"huiben_id":2,"file":"https://b/2.zip"})"});
  // One reply serves both pictures, because it is found by a part of the address.
  replies[".png"] = Png(4);
  PicBookRequest request;
  auto* host = Object::Create("host")->Add<BookHelper>();
  request.GetCategoryCount(host);
  host->StartTask(request.RequestBookList(7, host, {}));
  // The files are waited for as well as the tasks, so the checks below do not read a file before
  // it is written.
  ASSERT_TRUE(PassUntil([&] {
    return request.taskCount == 3 && BookResService::getInstance().GetResInfo(2) &&
           FileExists(PicBookCatalogueFolder() + "Res.txt") &&
           FileExists(PicBookCatalogueFolder() + "Category/7/BookList.txt");
  }));
  EXPECT_EQ(request.current_index, 1);
  EXPECT_EQ(Preferences::GetInt("PicBook_CDN_PackagePrefixPass"), 1);
  EXPECT_EQ(*ReadFile(PicBookCatalogueFolder() + "Res.txt"), replies["package"]);
  Destroy(host->object);
}

TEST_F(BookCatalogue, ARenamedPackageIsDownloadedAgain) {
  auto& packages = BookResService::getInstance();
  BookResInfo row;
  row.huiben_id = 8;
  row.LevelFile = "https://a/first.zip";
  packages.UpdateList({row});
  const auto book = packages.GetResInfo(8);
  ASSERT_TRUE(book);
  // Pretends that the download is done without fetching anything.
  book->SavePath = packages.GetDownloadSavePath(row.LevelFile);
  book->DownloadStatus = DownloadStatus::DownloadComplete;
  // The same address keeps the finished state. A new one clears it on the entry that is already
  // held, so pointers from GetResInfo see the change.
  packages.UpdateList({row});
  EXPECT_TRUE(book->IsComplete());
  row.LevelFile = "https://a/second.zip";
  packages.UpdateList({row});
  EXPECT_FALSE(book->IsComplete());
}

TEST(ShelfSection, HasTwoRowsAndShortNames) {
  // Five books in two rows need three columns.
  EXPECT_EQ((ShelfSection{1, {1, 2, 3, 4, 5}, {}, {}}.Width()), 879);
  EXPECT_EQ(ShortBookName("一二三四五六七八"), "一二三四五六七八");
  // Counts characters, not bytes: the ninth is cut off and replaced by two dots, although 8 takes
  // fewer bytes than its neighbours.
  EXPECT_EQ(ShortBookName("一二三四五六七8九"), "一二三四五六七8..");
}

TEST(PageBook, OrdersPagesByNumberTogetherWithTheirVoices) {
  TestFolder folder;
  // The width of each picture is its page number. Sorted as text, 10 would come before 9.
  for (int page : {10, 9, 1}) folder.Put(fmt::format("loose/page_{}.png", page), Png(page));
  // The title's sound belongs to the first page, v1 to the second and v2 to the third. As v1 does
  // not decode, the second page has no narration but the book still opens.
  folder.Put("loose/title.mp3", Sound(500));
  folder.Put("loose/v1.mp3", "no sound");
  folder.Put("loose/v2.mp3", Sound(2000));
  folder.Put("loose/end.mp4", "film");
  folder.Put("book/res.dat", "not this one");
  ASSERT_TRUE(Pack(folder / "loose", folder / "book/0", "secret"));
  // The packed and the loose book must read alike. The password matters only for the packed one.
  for (const char* source : {"book/", "loose/"}) {
    const auto book = PageBook::Read(folder / source, "secret");
    ASSERT_TRUE(book) << book.error().detail;
    EXPECT_EQ(book->pages, (Texts{Png(1), Png(9), Png(10)}));
    EXPECT_EQ(LengthOf(book->Narration(0)), 0.5);
    EXPECT_FALSE(book->Narration(1));
    EXPECT_EQ(LengthOf(book->Narration(2)), 2);
    EXPECT_EQ(book->videoBuffer, "film");
  }
  EXPECT_EQ(ListFolder(folder / "book"), (Texts{"0", "res.dat"})) << "no entry is written";

  EXPECT_FALSE(PageBook::Read(folder / "book/", "wrong"));
  EXPECT_FALSE(PageBook::Read(folder / "missing/", "secret"));
  // An archive cut after 300 bytes has to be refused as a whole.
  folder.Put("book/0", folder.Get("book/0").substr(0, 300));
  EXPECT_FALSE(PageBook::Read(folder / "book/", "secret"));
}

TEST(TextBook, UsesDefaultsAndRefusesIncompleteLists) {
  using CCHuiben::TextBook;
  // Names are split at commas: index 1 finds "b" among the pictures, but there is only one sound,
  // so it gives an empty text.
  const char* names = R"({"datas":[{"png_name":"a,b","audioclip_name":"x"}]})";
  // The size is missing and the fade speed is 0. Defaults replace both, as a speed of 0 would
  // never finish a fade.
  const auto book = TextBook::Parse(R"({"datas":[{"text":"好","belong_page":"2","fade_speed":"0"}]})", names);
  ASSERT_TRUE(book);
  EXPECT_EQ(book->server.GetPng(1), "b");
  EXPECT_EQ(book->server.GetAduio(1), "");
  EXPECT_EQ(book->model.GetPageCount(), "2");
  EXPECT_EQ(book->model.datas[0].GetRectTransformSizeDelta(), (Vec2{1100, 200}));
  EXPECT_GT(book->model.datas[0].GetFadeSpeed(), 0);
  CCHuiben::JsonData page;
  page.DialogRect({1.5f, -2, 3, 4});
  // Writes the default colour back through its setter, which shows the text form that the setter
  // stores.
  page.Tmp_Color(page.Tmp_Color());
  EXPECT_EQ(page.dialog_rect + " " + page.tmp_color_rgb, "1.5,-2,3,4 255,102,0");
  EXPECT_FALSE(TextBook::Parse(R"({"datas":[]})", names));
  EXPECT_FALSE(TextBook::Parse(R"({"datas":[]})", R"({"datas":[]})"));
  EXPECT_FALSE(TextBook::Parse("{", names));
}

}  // namespace
}  // namespace sprout
