const inList = ({ target }: Event) => target instanceof Element && !!target.closest("[role=option]");

let wasInList = false;

// If the user taps an entry of a list twice, the list is closed before the second tap, and a link or "Pay" may lie there. So the second tap
// is ignored.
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
