import { formatCurrency } from "@/base-models/formatters";
import { localCurrency } from "@/base-models/local-currency";
import { QueryParams } from "@/base-models/page";
import { prefetch } from "@/base-models/prefetch";
import loginForm from "@/components/login/login-form-web/login-form-web.screen";
import loginPage from "@/components/login/login-page/login-page.screen";
import { prepareHome, prepareSignIn } from "@/components/login/sign-in/sign-in";
import loginWidget from "@/extensions/components/widgets/login_bkp/login-form/login-form.screen";
import productHome from "@/extensions/components/widgets/login_bkp/product-home/product-home.screen";
import { provide } from "@/framework/component";
import { createDashboard } from "@/framework/elements/core/dashboard/dashboard";
import { expectHome } from "@/framework/elements/core/dashboard/first-widgets";
import { PublicShell } from "@/framework/elements/core/shell/public-shell";
import { isLogoutPending, signOut } from "@/framework/session/sign-out";
import { pernAuthModel } from "@/framework/view-model/pern-auth-model";
import { publicModel } from "@/framework/view-model/public-model";
import { startPage } from "./start";

const model = location.pathname.startsWith("/pern-auth/") ? pernAuthModel : publicModel;
model.init();

// Most users only need the login form, so it's there without loading the registry of all components.
provide("login-page", "login", loginPage);
provide("login-form", "widgets/login_bkp", loginWidget);
provide("login-form-web", "login", loginForm);
provide("product-home", "widgets/login_bkp", productHome);

const dashboard = createDashboard(model);
dashboard.begin();
startPage(<PublicShell dashboard={dashboard} />, () => !!dashboard.entry);
if (isLogoutPending()) signOut();

const isStaff = QueryParams.get("module") === "adminlogin";

// A user who types is about to sign in. In the meantime, loads what the login needs, and what the next page starts with.
const nextPage = [
  prepareSignIn,
  async () => document.querySelector("#next-page")?.setAttribute("rel", "prefetch"),
  () => import("@/framework/elements/core/shell/shell"),
  () => import("@/framework/elements/core/dashboard/widgets"),
  () => import("@/framework/elements/core/shell/parts"),
  () => expectHome(isStaff ? "adminmaker" : "home"),
  () => import("@/framework/elements/core/dashboard/notices/notices"),
  async () => formatCurrency(0, localCurrency()), // the browser takes a while to format its first amount
];
const prepare = () => prefetch(nextPage).then(prepareHome);
const hasTyped = [...document.querySelectorAll("input")].some(({ value }) => value); // before the app had loaded
if (hasTyped) prepare();
else addEventListener("input", prepare, { once: true });
