/**
 * Runs before the app. Shows the login page as the build has rendered it, if the user needs nothing else: in English, in a browser, and if
 * nothing has happened in this window that the page would have to mention.
 */
const place = document.querySelector("#page")!;
const { content, dataset } = document.querySelector("template")!;
const root = document.documentElement;

/** Undefined if the browser stores nothing for pages. It then has no cookies either, without which users can't sign in. */
function storage(): Storage | undefined {
  try {
    return localStorage;
  } catch {
    return undefined;
  }
}
const kept = storage();

const isAsBuilt = dataset.market === root.dataset.market && dataset.bankLayer === root.dataset.bankLayer;
const isEnglish = (kept?.getItem("user-locale") ?? root.lang).startsWith("en");
const isPlain =
  !!kept &&
  ["", "?module=login"].includes(location.search) && // the app adds this to the address, so users reload it and bookmark it
  !sessionStorage.length &&
  !kept.getItem("signed-out") &&
  !kept.getItem("login-refused") &&
  !navigator.userAgent.includes("quma-mobile");

/** Runs the app's first script, which is already loading. */
function start(): void {
  const { href, integrity } = document.querySelector<HTMLLinkElement>("#app")!;
  document.head.append(Object.assign(document.createElement("script"), { type: "module", crossOrigin: "", src: href, integrity }));
}

// If the browser keeps the page after the user has left, empties it, as the user may already have typed their password. `start.tsx` does
// the same once the app runs.
addEventListener("pagehide", ({ persisted }) => {
  if (!persisted) return;
  document.body.replaceWith(document.createElement("body"));
  document.body.inert = true;
});
addEventListener("pageshow", ({ persisted }) => persisted && location.reload());

if (isAsBuilt && isEnglish && isPlain) {
  root.dataset.mantineColorScheme = "light";
  place.append(content);
  // The page's security policy allows no styles in markup.
  for (const element of place.querySelectorAll<HTMLElement>("[data-style]")) {
    element.style.cssText = element.dataset.style!;
    delete element.dataset.style;
  }
  place.querySelector<HTMLElement>("[data-autofocus=true]")?.focus();
  // Marks a button that is pressed before the app has loaded. `start.tsx` then presses it, unless the user has pressed something else
  // since.
  place.addEventListener("click", ({ target }) => {
    if (!place.querySelector("[data-drawn]")) return;
    place.querySelector("[data-pressed]")?.removeAttribute("data-pressed");
    (target as Element).closest("button")?.toggleAttribute("data-pressed");
  });
  // The app starts once the page is visible, as it then needs the processor. If the browser doesn't report that, it starts after a second.
  const painted = new Promise<void>((resolve) => {
    if (document.hidden) resolve();
    new PerformanceObserver(() => resolve()).observe({ type: "paint", buffered: true });
    setTimeout(resolve, 1000);
  });
  painted.then(start);
} else if (kept) start();
else place.textContent = "Please allow cookies for this page: your bank needs them.";

export {};
