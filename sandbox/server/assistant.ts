/** Stands in for the chat library that a bank adds to the app. It knows three answers. */
export const assistant = `
const answers = [
  [/card|lost|stolen/i, "Block a lost card at once: Menu, Cards, Manage Debit Card."],
  [/branch|atm|open/i, "Our branches are open from 9:30 to 16:30. ATM & Branch on the first page shows the nearest."],
];
const otherwise = "I can tell you about lost cards and our branches.";

export const init = () => {};

export function render(place) {
  const [talk, form, box, send] = ["ul", "form", "input", "button"].map((tag) => document.createElement(tag));
  const say = (text) => talk.appendChild(document.createElement("li")).append(text);
  talk.setAttribute("aria-live", "polite");
  box.setAttribute("aria-label", "Type a message");
  send.append("Send");
  form.append(box, " ", send);
  form.addEventListener("submit", (event) => {
    event.preventDefault();
    if (!box.value.trim()) return;
    say("You: " + box.value);
    say((answers.find(([words]) => words.test(box.value)) ?? [, otherwise])[1]);
    box.value = "";
  });
  place.replaceChildren(talk, form);
  say("Hi, how can I help you?");
}
`;
