const inList = ({ target }: Event) => target instanceof Element && !!target.closest("[role=option]");

let wasInList = false;

// Whoever taps an entry of a list twice means that entry: the list is gone by then, and a link or "Pay" may lie there.
addEventListener(
  "click",
  (event) => {
    if (event.detail > 1 && wasInList && !inList(event)) {
      event.preventDefault();
      event.stopPropagation();
    } else wasInList = inList(event);
  },
  true,
);
