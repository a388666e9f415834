#pragma once
// A base class for the scripts of lessons. It stores the parameters that the scene sets.
//
//   Card = class("Lesson.Card", ILScriptBehaviour)
//   function Card:Start() self.speed = self:GetFloatParam("speed", 1) end
//
// GetStringParam, GetIntParam, GetFloatParam and GetBoolParam return their second argument if the parameter
// is missing or invalid, GetObjectParam returns nil. All of them log a warning.
namespace sprout {

class ScriptDomain;
void AddScriptBase(ScriptDomain& domain);

}  // namespace sprout
