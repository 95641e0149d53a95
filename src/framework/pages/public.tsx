import loginForm from "@/components/login/login-form-web/login-form-web.screen";
import loginPage from "@/components/login/login-page/login-page.screen";
import loginWidget from "@/extensions/components/widgets/login_bkp/login-form/login-form.screen";
import productHome from "@/extensions/components/widgets/login_bkp/product-home/product-home.screen";
import { prefetch } from "@/framework/base-models/prefetch";
import { provide } from "@/framework/component";
import { createDashboard } from "@/framework/elements/core/dashboard/dashboard";
import { PublicShell } from "@/framework/elements/core/shell/public-shell";
import { pernAuthModel } from "@/framework/view-model/pern-auth-model";
import { publicModel } from "@/framework/view-model/public-model";
import { start } from "./start";

const model = location.pathname.startsWith("/pern-auth/") ? pernAuthModel : publicModel;
model.init();

// The sign-in form is what nearly everybody comes for: it is there without the registry of all the other components.
provide("login-page", "login", loginPage);
provide("login-form", "widgets/login_bkp", loginWidget);
provide("login-form-web", "login", loginForm);
provide("product-home", "widgets/login_bkp", productHome);

const dashboard = createDashboard(model);
dashboard.begin();
start(<PublicShell dashboard={dashboard} />);

/** What customers' homes show first. All other widgets are made of the same elements. */
const widgets: [family: string, name: string][] = [
  ["widgets/accounts", "financial-summary"],
  ["widgets/accounts", "recent-account-transactions"],
  ["widgets/bill-payments", "my-bills"],
  ["widgets/dashboard", "quick-links"],
];

const loadWidget = async (family: string, name: string) => {
  const { findComponent, layerOf } = await import("@/framework/registry");
  const widget = findComponent(name, family);
  return widget && layerOf(widget)?.();
};

// Who types is about to sign in. What that takes, and what the next page starts with, can come meanwhile.
const nextPage = [
  () => import("@/framework/plugins/encrypt"),
  () => import("@/framework/elements/core/shell/shell"),
  () => import("@/framework/elements/core/menu/menu"),
  () => import("@/framework/elements/core/dashboard/widgets"),
  ...widgets.map((widget) => () => loadWidget(...widget)),
  () => import("@/framework/elements/core/banner/banner"),
  () => import("@/framework/elements/core/footer/footer"),
  () => import("@/framework/elements/core/dashboard/notices/notices"),
];
addEventListener("input", () => prefetch(nextPage), { once: true });
