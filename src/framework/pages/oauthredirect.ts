/** Takes what the other bank sends back to the screen that registers its accounts. */
const answer = new URLSearchParams(location.search);
const state = answer.get("state");
const code = answer.get("code");

if (state && code) {
  const home = { homeModule: "account-aggregation", homeComponent: "aggregate-register-accounts" };
  location.replace(`/home.html?${new URLSearchParams({ ...home, state, code })}`); // Back would use the code a second time
} else {
  document.querySelector<HTMLElement>("#refused")!.hidden = false;
}

export {};
