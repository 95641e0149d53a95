import { reading } from "@/base-models/calls/reading";
import { shellDevice } from "@/base-models/device";
import { keepForReload, keptForReload, QueryParams, switchPage } from "@/base-models/page";
import { locateComponent, MissingComponent } from "@/framework/component";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { nls } from "@/resources/nls/user-login-configuration";
import { completeStep, type LoginStep, listUserLoginFlow } from "./model";

/** The screen of each step, and the one that it leads to. */
const screens: Record<string, string[]> = {
  CHANGE_PASSWORD: [shellDevice ? "change-password" : "password-validation"], // the phone app then offers other ways to sign in
  SETUP_SECURITY_QUESTIONS: ["security-question-option", "create-user-security-question"],
  ACCEPT_TERMS_CONDS: ["terms-and-conditions"],
};

const exists = (component: string) =>
  locateComponent(component).then(
    () => true,
    (error) => {
      if (error instanceof MissingComponent) return false;
      throw error;
    },
  );

const isThere = async ({ loginConfigId }: LoginStep): Promise<boolean> => {
  const needed = screens[loginConfigId];
  return !!needed && (await Promise.all(needed.map(exists))).every(Boolean);
};

/**
 * Removes steps from the beginning of the list that this app doesn't have, and tells the bank that they are done. Otherwise, they would keep
 * the user from the dashboard.
 */
async function skipUnknownSteps([first, ...others]: LoginStep[]): Promise<LoginStep[]> {
  if (!first) return [];
  if (await isThere(first)) return [first, ...others];
  await completeStep(first.loginConfigId);
  return skipUnknownSteps(others);
}

export type LoginFlow = ReturnType<typeof configurationBase>;

/** Leads a user through the steps of the first login. Each step's screen has this as its opener. */
export const configurationBase = ({ dashboard }: ComponentParams) =>
  viewModel({
    /** The steps still to come. The first is shown. */
    steps: reading(async () => skipUnknownSteps(await listUserLoginFlow())),
    done: (keptForReload() as { done?: number } | undefined)?.done ?? 0,

    get step(): LoginStep | undefined {
      return this.steps.value?.[0];
    },
    get screen(): string | undefined {
      return this.step && screens[this.step.loginConfigId]?.[0];
    },
    opened() {
      if (!this.step) dashboard.headerName = nls.pageTitle.header; // a step to which the user returns has already set its heading
      this.steps.read();
    },
    /** A step calls this when it is done or skipped. */
    async loadNextComponent() {
      const [step, ...others] = this.steps.value!;
      await completeStep(step!.loginConfigId);
      const next = await skipUnknownSteps(others);
      dashboard.headerName = nls.pageTitle.header;
      this.steps.value = next;
      this.done++;
      keepForReload({ done: this.done });
    },
    /** Opens the page that the user had asked for before the login, or else the dashboard. */
    finish() {
      const wanted = QueryParams.get("redirect_url");
      switchPage(wanted ? QueryParams.get("", wanted) : { module: dashboard.application }, true);
    },
  });
