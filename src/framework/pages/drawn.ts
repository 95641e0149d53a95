/**
 * Runs before the app. Shows the sign-in page that the build has drawn to whoever comes for nothing else: in English, in a browser, and in a window where
 * nothing has happened yet that the page would have to tell.
 */
const place = document.querySelector("#page")!;
const { content, dataset } = document.querySelector("template")!;
const root = document.documentElement;

/** Nothing where the browser keeps nothing for pages: no cookies, either, without which nobody can sign in. */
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
  ["", "?module=login"].includes(location.search) && // which the app writes into the address: it is what is reloaded and bookmarked
  !sessionStorage.length &&
  !kept.getItem("signed-out") &&
  !kept.getItem("login-refused") &&
  !navigator.userAgent.includes("quma-mobile");

/** The app's first script is on its way already. */
function start(): void {
  const { href, integrity } = document.querySelector<HTMLLinkElement>("#app")!;
  document.head.append(Object.assign(document.createElement("script"), { type: "module", crossOrigin: "", src: href, integrity }));
}

// Whoever leaves before the app has come may have typed his password already. `start.tsx` does the same for what comes later.
addEventListener("pagehide", ({ persisted }) => {
  if (!persisted) return;
  document.body.replaceWith(document.createElement("body"));
  document.body.inert = true;
});
addEventListener("pageshow", ({ persisted }) => persisted && location.reload());

if (isAsBuilt && isEnglish && isPlain) {
  root.dataset.mantineColorScheme = "light";
  place.append(content);
  // The page's policy lets no markup bring styles along.
  for (const element of place.querySelectorAll<HTMLElement>("[data-style]")) {
    element.style.cssText = element.dataset.style!;
    delete element.dataset.style;
  }
  place.querySelector<HTMLElement>("[data-autofocus=true]")?.focus();
  // What is pressed before the app has come shows so, and `start.tsx` presses it then, unless something else was pressed since.
  place.addEventListener("click", ({ target }) => {
    if (!place.querySelector("[data-drawn]")) return;
    place.querySelector("[data-pressed]")?.removeAttribute("data-pressed");
    (target as Element).closest("button")?.toggleAttribute("data-pressed");
  });
  // It stands on the screen before the app takes the processor. A browser that doesn't tell when that is gets a second.
  const painted = new Promise<void>((resolve) => {
    if (document.hidden) resolve();
    new PerformanceObserver(() => resolve()).observe({ type: "paint", buffered: true });
    setTimeout(resolve, 1000);
  });
  painted.then(start);
} else if (kept) start();
else place.textContent = "Please allow cookies for this page: your bank needs them.";

export {};
