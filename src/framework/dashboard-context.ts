import type { ReturnedRequest } from "@/base-models/service/state";
import type { TaxonomyField } from "@/base-models/validations/taxonomy";
import type { OpenArgs, ParamsOf, ScreenName } from "@/framework/screen";
import type { UserProfile, UserSegment } from "@/records/users";

/** What "me" tells of the signed-in user; without `userProfile` nobody is signed in. */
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
 * What is asked before a form is left, with the question's own heading where it has one. `back`: Yes leads to the screen before, not to the
 * module's home.
 */
export type CancelQuestion = string | { heading?: string; text?: string; back?: true };

/** What every component receives as `dashboard`. Components set its values and call its operations; they add nothing. */
export interface DashboardContext {
  isDashboard: boolean;
  isHelpAvailable: boolean;
  headerName: string | null;
  headerCaption: string | null;
  /** In which of the user's roles he works: "maker", "checker", "viewer" and the like. It's also the name of his home. */
  readonly currentRole: string;
  /** He only reads, or decides on what others ask for: a company's viewer and checker make nothing themselves. */
  readonly viewsOnly: boolean;
  /** Takes another of the user's own dashboards for the home. */
  changeView(role: string): void;
  /** The user has another home from now on: it is read anew when it is next shown. */
  renewHome(): Promise<void>;
  /** The current module's name. */
  application: string;
  readonly helpComponent: { componentName: string };
  /**
   * Shows a component in the content area, with its parameters and, where it works on its opener, the caller's view model. The promise
   * settles once the component has taken the place of the present one.
   */
  loadComponent<Name extends ScreenName>(name: Name, ...given: OpenArgs<Name>): Promise<void>;
  /** Shows a component whose name only the bank's configuration or an address knows. */
  loadNamed(name: string, params?: object, opener?: object): Promise<void>;
  /** Shows a module's home, the current one's without argument; with true it first asks whether to cancel. */
  switchModule(module?: string | true | null): void;
  /** What `true` asks, where a screen has a question of its own. A screen says so at each showing. */
  cancelQuestion: CancelQuestion | null;
  /** What to ask before the way back, where it would lose what the user has entered. A screen says so at each showing. */
  beforeBack: (() => string | undefined) | null;
  /**
   * Where the way back loses nothing, but a page that is loaded anew or closed would take much away: the browser asks before, while there is
   * something entered. A screen says so at each showing.
   */
  askBeforeLoss(hasEntries: () => boolean): void;
  /** The present screen and those that led to it, the last one first. */
  screenStack?(): readonly ShownScreen[];
  /**
   * What is sent by the form that is opened from here, by its steps and its review takes the place of a request that was sent back. Without one it
   * is a request of its own: so a page goes on that has sent what it was to.
   */
  resumeRequest(request?: ReturnedRequest): void;
  /** Returns to the screen that opened the present one. */
  hideDetails(): void;
  /** Returns to a screen on the way to the present one. Where it isn't, or no more, it is opened with these parameters, its lists as they were left. */
  returnTo<Name extends ScreenName>(name: Name, params?: ParamsOf<Name>): Promise<void>;
  /** Neither Back nor Forward leads to this screen any more: what it was about is gone. */
  forget(): void;
  /** Returns from a screen that has done what it was for, such as to delete what it shows: the browser's way forward doesn't lead there again. */
  finish(): void;
  readonly userData: UserData;
  modalComponent: string | null;
  isConfirmScreenVisited: boolean;
  backAllowed: boolean;
  resetModalComponent(): void;
  readonly appData: { segment: UserSegment | ""; localCurrency: string };
  /** Shows a component beside the content; `record` itself becomes its `rootModel`, `closed` runs when the panel closes. */
  openRightPanel(name: string, record: object, heading: string, closed?: () => void): void;
  // The bank's own components may rely on all that follows, also where nothing here reads it.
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
