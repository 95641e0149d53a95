import type { ReturnedRequest } from "@/base-models/service/state";
import type { TaxonomyField } from "@/base-models/validations/taxonomy";
import type { OpenArgs, ParamsOf, ScreenName } from "@/framework/screen";
import type { UserProfile, UserSegment } from "@/records/users";

/** Data about the user. If `userProfile` is missing, no user is signed in. */
export interface UserData {
  userProfile?: UserProfile;
  firstLoginFlowDone?: boolean;
  dashboardResponse?: {
    resolutionLevel: "CUSTOM" | (string & {});
    dashboardDTOs?: { dashboardId: string; dashboardClass: string; dashboardClassValue: string }[];
  };
}

/** A screen as it was opened, with its view model. */
export interface ShownScreen {
  name: string;
  family?: string;
  params: object;
  rootModel: object;
  holder: { viewModel?: object };
}

/**
 * The question that is asked before a form is given up: its text, or its heading and text. The usual ones replace missing parts. With
 * `back`, Yes leads to the previous screen instead of the module's home.
 */
export type CancelQuestion = string | { heading?: string; text?: string; back?: true };

/** The `dashboard` that every component receives. Components set its values and call its functions, but add no members. */
export interface DashboardContext {
  isDashboard: boolean;
  isHelpAvailable: boolean;
  headerName: string | null;
  headerCaption: string | null;
  /** The role in which the user works, e.g. "maker", "checker" or "viewer". It's also the name of their home. */
  readonly currentRole: string;
  /** True for a company's viewers and checkers, who make no requests themselves. They only read, or decide on the requests of others. */
  readonly viewsOnly: boolean;
  /** Switches to another of the user's own dashboards, which becomes their home. */
  changeView(role: string): void;
  /** Call this when the user's home has changed. It's loaded again when it's next shown. */
  renewHome(): Promise<void>;
  /** The current module's name. */
  application: string;
  readonly helpComponent: { componentName: string };
  /**
   * Shows a component in the content area. Takes its parameters and, if the component needs it, the caller's view model. Resolves once the
   * component has replaced the present one, or if it can't be loaded or the user has chosen another screen.
   */
  loadComponent<Name extends ScreenName>(name: Name, ...given: OpenArgs<Name>): Promise<void>;
  /** Shows a component by a name that isn't known at compile time, e.g. from the bank's configuration or an address. */
  loadNamed(name: string, params?: object, opener?: object): Promise<void>;
  /** Shows a module's home, by default the current module's. With `true`, first asks whether to give up the present screen. */
  switchModule(module?: string | true | null): void;
  /** The present screen's own question for `switchModule(true)`. Null for the usual one. A screen has to set it at each showing. */
  cancelQuestion: CancelQuestion | null;
  /**
   * Returns the question to ask before the user goes back, or undefined if nothing would be lost. A screen has to set this at each showing.
   */
  beforeBack: (() => string | undefined) | null;
  /**
   * For screens where going back loses nothing, but reloading or closing the page would lose much. The browser then asks first, as long as
   * `hasEntries` returns true. A screen has to call this at each showing.
   */
  askBeforeLoss(hasEntries: () => boolean): void;
  /** The present screen and those that led to it, the last one first. */
  screenStack?(): readonly ShownScreen[];
  /**
   * Makes the form that is opened from here, with its steps and its review, replace a request that was sent back. Without an argument, it
   * sends a new request. A page calls it in this way once it has sent the replacement.
   */
  resumeRequest(request?: ReturnedRequest): void;
  /** Returns to the screen that opened the present one. */
  hideDetails(): void;
  /**
   * Returns to a screen that led to the present one. If there is no such screen any more, opens it with these parameters, with its lists as
   * the user left them.
   */
  returnTo<Name extends ScreenName>(name: Name, params?: ParamsOf<Name>): Promise<void>;
  /** Removes the present screen from the history, e.g. because the record that it shows no longer exists. Back and Forward then skip it. */
  forget(): void;
  /**
   * Goes back from a screen that has served its purpose, e.g. after it has deleted the record that it shows. The browser's Forward doesn't
   * lead there again.
   */
  finish(): void;
  readonly userData: UserData;
  modalComponent: string | null;
  isConfirmScreenVisited: boolean;
  backAllowed: boolean;
  resetModalComponent(): void;
  readonly appData: { segment: UserSegment | ""; localCurrency: string };
  /** Shows a component beside the content; `record` itself becomes its `rootModel`, `closed` runs when the panel closes. */
  openRightPanel(name: string, record: object, heading: string, closed?: () => void): void;
  // Keep all of the following members, even if they seem unused: the bank's own components may rely on them.
  readonly qumaAnalytics: { addEvent(event: { event: string; attributes: Record<string, string> }): void };
  getTaxonomyDefinition(className: string): Promise<{ fields: TaxonomyField[] }>;
  onDockedMenuSelect(): Promise<void>;
  fabRequired: boolean;
  fatcaCheckRequired: boolean;
  print(): void;
  isEpiModule: boolean;
  isReviewScreen: boolean;
  currentMobResend: boolean;
  otpEntered: boolean;
  refenableotp: string;
  regOTPMobResendFirstScreen: boolean;
  topMenuSelected: string | null;
  showDockedMenu: boolean;
  readonly permissions: ReadonlySet<string>;
  closeApp(): void;
  readonly userPreference: { partyID: string; currencyFormat: string };
}
