import { Hono } from "hono";
import { html, raw } from "hono/html";
import { users } from "../data/users";
import { returnOf, topUpOf } from "../wallets/data/top-ups";
import { moveOn, now } from "./clock";
import { askFor, codes, factors } from "./factor";
import { findOrRefuse } from "./records";
import { manners } from "./refusal-answer";
import { samplesFiled } from "./requests";
import { expireSessions } from "./session";
import { signed, signingKey } from "./signing-key";
import { reset } from "./state";

/** Pages that the sandbox offers in addition to the bank, e.g. the codes that were sent, and a way to start afresh. */
export const pages = new Hono();

pages.get("/codes.json", (c) => c.json(codes));

pages.get("/codes", (c) =>
  c.html(html`<!doctype html>
    <html lang="en">
      <meta charset="utf-8" />
      <meta name="viewport" content="width=device-width" />
      <link rel="icon" href="/images/icon.svg" />
      <meta http-equiv="refresh" content="3" />
      <title>Codes sent by the sandbox bank</title>
      <h1>Codes sent by the sandbox bank</h1>
      <table>
        <tr><th>Time</th><th>To</th><th>For</th><th>Code</th></tr>
        ${codes.map(
          ({ at, to, purpose, code }) =>
            html`<tr><td>${at ? new Date(at).toLocaleTimeString() : "used"}</td><td>${to}</td><td>${purpose}</td><td>${code.startsWith("/") ? html`<a href="${code}">${code}</a>` : html`<code>${code}</code>`}</td></tr>`,
        )}
      </table>
      <form method="post" action="/sandbox/factor">
        <label>Transactions of <select name="user">${users.map(({ userName }) => html`<option>${userName}</option>`)}</select></label>
        <label>ask for <select name="factor"><option value="">nothing more</option>${factors.map((one) => html`<option>${one}</option>`)}</select></label>
        <button>Set</button>
      </form>
      <form method="post" action="/sandbox/clock">
        <label>At the bank it is ${now().toUTCString().slice(0, -7)}. Let pass</label>
        ${[1, 7, 30].map((days) => html`<button name="days" value="${days}">${days === 1 ? "a day" : `${days} days`}</button> `)}
      </form>
      <form method="post" action="/sandbox/manners">
        Refusals have ${manners.refusesInside ? "a status of 200, as at some banks" : "a status of their own"}. <button>Change</button>
      </form>
      <form method="post" action="/sandbox/reset"><button>Bring back the sample records</button></form>
    </html>`),
);

/** The messages that embedded portals send once they are ready for the next step. */
const ready: Record<string, object> = {
  OMNI: { operation: "IFrameReady_easba", data: { msg: "a+b/c=&d" } },
  PMJJY: { operation: "IFrameReady_pmjjy" },
};

/** Stands in for any outside page, and shows what it received. As another bank, it asks for the customer's consent and sends them back. */
pages.all("/portal/:name", async (c) => {
  const received = { ...c.req.query(), ...(c.req.method === "POST" ? await c.req.parseBody() : {}) };
  const { state, code } = c.req.query();
  const agreed = state && code && { state, code };
  return c.html(html`<!doctype html>
    <html lang="en">
      <meta charset="utf-8" />
      <meta name="viewport" content="width=device-width" />
      <link rel="icon" href="/images/icon.svg" />
      <title>${c.req.param("name")}</title>
      <h1>Outside page: ${c.req.param("name")}</h1>
      <table>
        ${Object.entries(received).map(([name, value]) => html`<tr><th>${name}</th><td>${String(value)}</td></tr>`)}
      </table>
      ${
        ready[c.req.param("name")] &&
        html`<script>
        parent.postMessage(${raw(JSON.stringify(JSON.stringify(ready[c.req.param("name")])))}, location.origin);
      </script>`
      }
      ${agreed && html`<p><a href="/oauthredirect.html?${new URLSearchParams(agreed)}">Agree</a></p>`}
    </html>`);
});

/** Stands in for the payment gateway that adds money to a wallet, and tells the bank the outcome. */
pages.get("/gateway/:reference", (c) => {
  const { amount, method } = topUpOf(c.req.param("reference"));
  return c.html(html`<!doctype html>
    <html lang="en">
      <meta charset="utf-8" />
      <meta name="viewport" content="width=device-width" />
      <link rel="icon" href="/images/icon.svg" />
      <title>Payment gateway</title>
      <h1>Payment gateway</h1>
      <p>${amount.currency} ${amount.amount.toFixed(2)} by ${method || "any way"}</p>
      <form method="post"><button name="outcome" value="PAID">Pay</button> <button name="outcome" value="FAILED">Fail</button></form>
    </html>`);
});

pages.post("/gateway/:reference", async (c) => {
  const topUp = topUpOf(c.req.param("reference"));
  const { outcome } = await c.req.parseBody();
  if (topUp.status === "OPEN") topUp.status = outcome === "PAID" ? "PAID" : "FAILED";
  return c.redirect(returnOf(topUp), 303);
});

/** Stands in for the program on the user's computer that gives pages access to the hardware key. */
pages.get("/signing-key", (c) => c.json(signingKey));
pages.post("/signing-key", async (c) => c.json({ signedData: signed((await c.req.json()).text) }));

/** Sets the second factor of any user, so that each kind can be tried out. */
pages.post("/factor", async (c) => {
  const { user, factor } = await c.req.parseBody();
  askFor(
    findOrRefuse(users, String(user), "userName"),
    factors.find((known) => known === factor),
  );
  return c.redirect("/sandbox/codes", 303);
});

pages.post("/clock", async (c) => {
  moveOn(Number((await c.req.parseBody()).days));
  return c.redirect("/sandbox/codes", 303);
});

pages.post("/manners", (c) => {
  manners.refusesInside = !manners.refusesInside;
  return c.redirect("/sandbox/codes", 303);
});

/** Restores the sample records. This signs all users out and unlocks them. */
pages.post("/reset", async (c) => {
  await samplesFiled();
  reset();
  return c.redirect("/sandbox/codes", 303);
});

pages.post("/expire", (c) => {
  expireSessions();
  return c.body(null, 204);
});
