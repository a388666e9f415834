#include "pinyin/progress/StudyDalSpell.h"

#include "accounts/Membership.h"
#include "engine/files/Digest.h"
#include "net/ApiClient.h"
#include "platform/AppConst.h"

namespace sprout {
namespace {

using Lesson = StudyProgressInfoPinYin;

// Each by its name in the form; replies add "_progress".
constexpr std::pair<const char*, float Lesson::*> Shares[] = {
    {"game", &Lesson::Game},    {"pin1", &Lesson::Spell},    {"pin2", &Lesson::Spell2},
    {"write1", &Lesson::Write}, {"write2", &Lesson::Write2}, {"read1", &Lesson::Read},
    {"read2", &Lesson::Read2},  {"test1", &Lesson::Exam},    {"test2", &Lesson::Exam2}};
constexpr std::pair<const char*, std::string Lesson::*> Dates[] = {{"test1_date", &Lesson::ExamDate},
                                                                   {"test2_date", &Lesson::Exam2Date}};

std::string Address(std::string_view path, const std::string& userId = MembershipPinYin.UserId()) {
  return AppConstSpell::ApiHost + fmt::format("v1/progress/{}?user_id={}", path, EscapeUrl(userId));
}

}  // namespace

DESCRIBE(StudyProgressInfoPinYin, Field(UserId), Field(LevelId), Field(Game), Field(Spell), Field(Spell2),
         Field(Write), Field(Write2), Field(Read), Field(Read2), Field(Exam), Field(Exam2), Field(ExamDate),
         Field(Exam2Date), Field(Star));

void StudyProgressInfoPinYin::JsonMap(const Value& data) {
  using namespace JsonDataConverter;
  UserId = GetString(data, "user_id");
  LevelId = GetInt(data, "scene_id");
  for (auto [name, share] : Shares) this->*share = GetFloat(data, fmt::format("{}_progress", name));
  for (auto [name, date] : Dates) this->*date = GetString(data, name);
  Star = GetInt(data, "star_progress");
}

void StudyDalSpell::GetStudyProgress(std::function<void(ApiModelListInfo<Lesson>, std::string)> callback) {
  NetworkServiceSpell().CallAPI(Address("user-progress"), [callback](const ApiReply& reply) {
    callback(GetModelList<Lesson>(reply),
             reply.ok ? JsonDataConverter::GetString(reply.Json(), "user_id") : "");
  });
}

void StudyDalSpell::UpdateProgress(const Lesson& lesson, std::function<void(ApiModelInfo<Lesson>)> callback) {
  TextPairs form;
  for (auto [name, share] : Shares)
    if (lesson.*share > 0) form.emplace_back(name, fmt::format("{}", lesson.*share));
  for (auto [name, date] : Dates)
    if (!(lesson.*date).empty()) form.emplace_back(name, lesson.*date);
  if (lesson.Star > 0) form.emplace_back("star", std::to_string(lesson.Star));
  NetworkServiceSpell().PostAPI(fmt::format("{}&scene_id={}", Address("progress"), lesson.LevelId),
                                std::move(form),
                                [callback](const ApiReply& reply) { callback(GetModel<Lesson>(reply)); });
}

void StudyDalSpell::ResetStudyProgress(const std::string& userId,
                                       std::function<void(ApiIntValueInfo)> callback) {
  NetworkServiceSpell().CallAPI(Address("reset", userId),
                                [callback](const ApiReply& reply) { callback(GetIntValue(reply)); });
}

}  // namespace sprout
