#include "lessons/script/AppDomainBll.h"

#include "engine/core/Bus.h"
#include "engine/files/Files.h"
#include "engine/files/ScriptReach.h"
#include "engine/script/ScriptDomain.h"
#include "engine/web/Web.h"
#include "lessons/script/ILScriptBehaviour.h"
#include "platform/MsgConst.h"
#include "platform/PathHelper.h"

namespace sprout {
namespace {

std::shared_ptr<AppDomainBll> instance;

std::string ProblemOf(const WebReply& reply) {
  if (reply.Good()) return {};
  return reply.error.empty() ? fmt::format("the file cannot be read ({})", reply.status) : reply.error;
}

}  // namespace

AppDomainBll& AppDomainBll::getInstance() {
  if (!instance) instance = std::make_shared<AppDomainBll>();
  return *instance;
}
void AppDomainBll::DestoryInstance() { instance = nullptr; }

Task AppDomainBll::LoadAssembly(std::string path) { return Load(shared_from_this(), std::move(path)); }

Task AppDomainBll::Load(std::shared_ptr<AppDomainBll> self, std::string path) {
  self->IsReady = false;
  self->appdomain = ScriptDomain::Create();
  self->appdomain->folder = PackageFolderOf(path);
  Awaited<WebReply> file;
  Send({.url = PathHelper::AddFileProtocol(path)}, file);
  WebReply reply = co_await file;
  std::string problem = ProblemOf(reply), detail = problem;
  if (problem.empty()) {
    self->InitializeInterpreter();
    auto run = self->appdomain->Run(reply.body, Paths::Name(Paths::Folder(Paths::Folder(path))));
    if (run && reply.body.empty()) run = Error{"", "the file is empty"};
    if (!run) {
      problem = Unusable;
      detail = run.error().detail;
    }
  }
  if (!problem.empty()) {
    Bus::Send(MsgConst::LoadAssemblyFail, path, problem);
    LogError("{}: {}", path, detail);
    co_return;
  }
  self->IsReady = true;
  self->loadedPath = path;
  Bus::Send(MsgConst::LoadAssemblyComplete, path);
}

void AppDomainBll::InitializeInterpreter() {
  appdomain->behaviour = "ScriptBehaviourAdapter";
  AddScriptBase(*appdomain);
}

}  // namespace sprout
