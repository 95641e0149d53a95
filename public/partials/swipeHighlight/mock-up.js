// What both mock-ups of a home page do. Elements that a page lacks are left out.
const one = (selector) => document.querySelector(selector);
/**
 * Spreading the NodeList gives a real array, so callers can use `entries` and `filter` on it, and
 * an empty page gives an empty array.
 */
const all = (selector) => [...document.querySelectorAll(selector)];
function mark(elements, at) {
  for (const [index, element] of elements.entries()) element.classList.toggle("active", index === at);
}
const onClick = (selector, act) => one(selector)?.addEventListener("click", act);

/** The highlights change by themselves; a dot goes on from its own. */
const slides = all(".slide");
const dots = all(".dot");
let slide = 0;
function showSlide(at) {
  // Adding the length before taking the remainder keeps the index from going negative. With four
  // slides, going back from 0 gives (-1 + 4) % 4 = 3, and going on from 3 gives 4 % 4 = 0. Without
  // slides the result is NaN, which marks nothing.
  slide = (at + slides.length) % slides.length;
  mark(slides, slide);
  mark(dots, slide);
}
for (const [at, dot] of dots.entries()) dot.addEventListener("click", () => showSlide(at));
onClick(".previous-slide", () => showSlide(slide - 1));
showSlide(0);
// Each tick reads `slide` afresh, so it goes on from whatever a click showed last. A click doesn't
// restart the timer, so the next change can follow it in under three seconds.
setInterval(() => showSlide(slide + 1), 3000);

/** An entry opens or closes the menu that follows it. */
for (const entry of all(".sub-btn, .sub-sub-btn, .sub-sub-sub-btn"))
  entry.addEventListener("click", () => {
    // `toggle` returns whether the class is there now. That one result also sets the attribute and
    // the arrow, so the three can't drift apart.
    const open = entry.nextElementSibling.classList.toggle("open");
    entry.setAttribute("aria-expanded", open);
    entry.querySelector(".dropdown")?.classList.toggle("rotate", open);
  });
const showSideBar = (open) => {
  one(".side-bar").classList.toggle("active", open);
  one(".menu-btn").hidden = open;
};
onClick(".menu-btn", () => showSideBar(true));
onClick(".close-btn", () => showSideBar(false));

/** Cards move by one, and begin again at the end. */
const strip = one(".slider-inner");
const cards = all(".slider-item");
let step = 0;
let position = 0;
function moveTo(next) {
  position = next;
  strip.style.right = `${position}%`;
  // Both values are percentages, so their quotient is the number of cards moved. With a step of 25
  // and a position of 50, the card at index 3 is marked.
  mark(cards, Math.floor(Math.abs(position / step) + 1));
}
function measure() {
  // Reads the number out of a basis such as "25%", so the stylesheet must give it in percent. The
  // position goes back to 0 because the old one was a multiple of the old step.
  step = Number.parseFloat(getComputedStyle(cards[0]).flexBasis);
  moveTo(0);
}
/**
 * The furthest position that still fills the view: six cards with a step of 25 give 25 * (6 - 4) =
 * 50. From there, the next move goes to 0.
 */
const limit = () => step * (cards.length - Math.floor(100 / step));
onClick(".next", () => moveTo(position + step > limit() ? 0 : position + step));
onClick(".prev", () => moveTo(position - step < 0 ? limit() : position - step));
addEventListener("resize", measure);
measure();

/** The search suggests what holds the text, and always two ways on. */
const suggestions = ["Pay bills under account", "Pay bills under services", "Search website", "Website new feature"];
const always = [`Search our website for more: ${location.origin}`, "Whats new feature : NCMC Wallet - Rupay card wallet"];
const field = one(".searchinput");
if (field) {
  const results = one(".results");
  const list = (texts) =>
    results.replaceChildren(...texts.map((text) => Object.assign(document.createElement("li"), { textContent: text })));
  // An empty field is handled apart because every text includes the empty string. The match is
  // case-sensitive: "Pay" finds two suggestions, "pay" none.
  const suggest = () => list([...(field.value ? suggestions.filter((text) => text.includes(field.value)) : []), ...always]);
  field.addEventListener("focus", () => {
    one(".overlay").hidden = false;
    suggest();
  });
  field.addEventListener("input", suggest);
  onClick(".close-search", () => {
    one(".overlay").hidden = true;
    field.value = "";
    list([]);
  });
}

const links = all(".tablinks");
for (const [at, link] of links.entries())
  link.addEventListener("click", () => {
    // Links and contents are paired by position alone, so the page must have both in the same
    // order.
    mark(links, at);
    mark(all(".tabcontent"), at);
  });

onClick(".open-nav", () => one(".sidenav").classList.add("active"));
onClick(".close-nav", () => one(".sidenav").classList.remove("active"));
