/** Passes another bank's response on to the screen that registers its accounts. */
const answer = new URLSearchParams(location.search);
const state = answer.get("state");
const code = answer.get("code");

if (state && code) {
  const home = { homeModule: "account-aggregation", homeComponent: "aggregate-register-accounts" };
  // Replaces this page, as Back would use the code a second time.
  location.replace(`/home.html?${new URLSearchParams({ ...home, state, code })}`);
} else {
  document.querySelector<HTMLElement>("#refused")!.hidden = false;
}

export {};
