#pragma once
// A simple state machine for games and level scripts. Its owner calls Update in each frame.
#include <map>
#include <memory>
#include <string>

namespace sprout {

class FSMMachine;

class FSMState {
 public:
  explicit FSMState(FSMMachine* machine) : m_machine(machine) {}
  virtual ~FSMState() = default;
  virtual void Enter() = 0;
  virtual void Exit() = 0;
  virtual void Update() = 0;

 protected:
  FSMMachine* m_machine;
};

class FSMMachine {
 public:
  std::map<std::string, std::shared_ptr<FSMState>> collections;
  std::shared_ptr<FSMState> m_current;

  // Does nothing if the name exists already.
  void AddState(const std::string& key, std::shared_ptr<FSMState> value) {
    collections.try_emplace(key, std::move(value));
  }
  void SetIdle(const std::string& value) {
    if (auto found = collections.find(value); found != collections.end()) Enter(found->second);
  }
  void ChangeState(const std::string& value) {
    auto found = collections.find(value);
    if (found == collections.end() || !m_current) return;
    auto next = found->second;
    m_current->Exit();
    Enter(next);
  }
  void Update() {
    if (auto state = m_current) state->Update();
  }
  // The current state, converted to its type; throws if it has another one.
  template <class T>
  T* UnSafeReference() const {
    return m_current ? &dynamic_cast<T&>(*m_current) : nullptr;
  }

 private:
  void Enter(std::shared_ptr<FSMState> state) {
    m_current = state;
    state->Enter();
  }
};

}  // namespace sprout
