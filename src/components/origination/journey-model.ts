import { runInAction } from "mobx";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { format } from "@/base-models/formatters";
import { closeNotificationMessages, showMessages } from "@/base-models/messages";
import { handoff, reloadPage, saveHandoff } from "@/base-models/page";
import { askUser } from "@/base-models/questions";
import { FailedCall } from "@/base-models/request";
import { viewModel } from "@/framework/screen";
import type { Applicant, Employment } from "@/records/applications";
import { nls as origination } from "@/resources/nls/origination-generic";
import { nls as service } from "@/resources/nls/service-base";
import { type Application, coApplicant, countApplicants, fetchJoined, type HandOff, matchApplicants } from "./application";
import { nls as form } from "./application-form.texts";
import { begin } from "./begin";
import { fetchPrimaryEmployment } from "./employments";
import { fetchTemplatedEmployments, isTemplated, validateFinances } from "./financial-templates";
import { type CoApplicantFlow, headingOf, pagesOf, type Stage } from "./flows";
import { keepTyped, type Place, tellSaved, typeAgain, typedIn } from "./place";
import { nls } from "./product.texts";
import { type OpenStep, stepOf } from "./step";

/** A stage, or one of its sections, in the list that shows the applicant's progress. */
export interface Milestone {
  key: string;
  /** Index of its stage in `pages`. */
  at: number;
  stage: Stage;
  /** Index of the applicant whom it concerns. */
  index: number;
  /** The employment to which the financial details belong. */
  employment?: Employment;
  /** Index of that employment among the applicant's employments. */
  place: number;
  heading: string;
}

/** The model of an open application. Its stages get it as their `rootModel`. */
export type Journey = ReturnType<typeof createJourney>;

/**
 * Returns the buttons that every stage has besides its own: Back, Cancel and Save for Later. Only the primary applicant can cancel the
 * application.
 */
export const waysOut = (journey: Journey) => ({
  onBack: journey.at > 0 && !journey.editing ? () => journey.back() : undefined,
  onCancel: coApplicant(journey.application) ? null : () => journey.showPluginComponent("cancel-application"),
  onLater: () => journey.showPluginComponent("user-creation"),
});

/**
 * True for sections whose details the bank usually knows of its customers, by the sections' codes: personal details, identity, contact and
 * employment.
 */
const isPrefilled = ({ workflowId = "" }: Stage): boolean => ["PERINF", "IDINF", "CONINF", "EMPINF"].includes(workflowId);

/**
 * Returns a key by which a step is recognised after a reload. It also contains the employment to which financial details belong, and the
 * amount that the bank has calculated, so that the step has to be done again if these change.
 */
const markOf = (key: string, { about: { employment }, reckoned }: OpenStep): string =>
  [key, employment?.id, employment?.type, reckoned].filter((part) => part !== undefined).join("/");

/** True for a page of financial details if the bank asks for none. The page is then skipped. */
const isEmpty = (page: Stage, steps: readonly OpenStep[]): boolean => isTemplated(page) && !steps.length;

export function createJourney(
  application: Application,
  stages: readonly Stage[],
  { coApp, stages: alsoTheirs }: CoApplicantFlow,
  onSaved?: (step: OpenStep, journey: Journey) => void,
  /** The position and entries that were saved before a reload of the page. */
  place?: Place,
) {
  const opened = new Map<string, OpenStep>();
  /** Keys of the steps that were finished before a reload. The bank has no record of some of them, e.g. if the applicant has no debts. */
  const { finished = [] }: HandOff = application.submissionId ? (handoff() ?? {}) : {};
  let turns = 0;
  /** The highest index of a page that was shown so far. */
  let furthest = 0;
  /**
   * Returns a function that returns false once the user has gone somewhere else. A request that was pending then mustn't open another page.
   */
  const staying = () => {
    const before = turns;
    return () => before === turns;
  };
  const isShared = ({ id }: Stage) => coApp.some((shared) => shared.id === id);
  /**
   * Returns the employments for which a section has to be filled in. If it isn't about financial details, or no employment is known, there
   * is one entry without an employment.
   */
  const employmentsFor = ({ type }: Stage, applicant?: Applicant): { employment?: Employment; place: number }[] =>
    type && applicant?.employments?.length
      ? applicant.employments
          .map((employment, place) => ({ employment, place }))
          .filter(({ employment: { groups } }) => !groups || groups[type])
      : [{ place: 0 }];

  const journey = viewModel({
    application,
    /** True if the application was started earlier. */
    resumed: !!application.submissionId,
    /** Index of the present page in `pages`. */
    at: 0,
    /** The steps of the present page. There are several if it has sections, and none if it isn't a form of steps, like the review. */
    steps: [] as readonly OpenStep[],
    /** The step of the open section. Null if all sections are closed. */
    current: null as OpenStep | null,
    /** True if the user was sent back to change something, e.g. from the review. */
    editing: false,
    /** Index of the page from which the user was sent back. The pages before it have been seen. */
    reached: 0,
    /** True if nothing can be entered any more, as the application was submitted or cancelled. */
    ended: application.submitted,
    /** True if a visitor's session has ended. Their application can't be opened any more. */
    expired: false,
    /** The component that is shown instead of the stage, e.g. `cancel-application`. */
    plugin: null as { name: string; params?: object } | null,

    /** The stages in their order. If a co-applicant uses the page, only some of them are shown. */
    get pages(): readonly Stage[] {
      const all = pagesOf(stages);
      return coApplicant(application) ? all.filter((page) => page.stages?.some(isShared) ?? alsoTheirs.includes(page.id)) : all;
    },
    get page(): Stage {
      return this.pages[this.at]!;
    },
    get milestones(): readonly Milestone[] {
      const { applicants } = application;
      const own = coApplicant(application);
      const count = Math.max(applicants.length, countApplicants(application));
      const indices = own ? [applicants.indexOf(own)] : Array.from({ length: count }, (_, index) => index);
      return this.pages.flatMap((page, at) => {
        if (page.silent && at !== this.at) return [];
        const sections = (page.stages ?? [page]).flatMap((stage) =>
          (page.stages && isShared(stage) ? indices : own && page.stages ? [] : [0]).flatMap((index) =>
            employmentsFor(stage, applicants[index]).map(({ employment, place }) => ({
              key: `${stage.id}/${index}/${place}`,
              at,
              stage,
              index,
              employment,
              place,
              heading: headingOf(stage, application, isShared(stage) ? applicants[index] : undefined, employment),
            })),
          ),
        );
        return isTemplated(page) ? sections.sort((a, b) => a.index - b.index || a.place - b.place) : sections;
      });
    },
    /** Returns a step's heading. It names the applicant only if every applicant fills in this section. */
    headingOf: ({ stage, about }: OpenStep): string =>
      headingOf(stage, application, isShared(stage) ? about.applicant : undefined, about.employment),
    stepAt: ({ key }: Milestone): OpenStep | undefined => opened.get(key),
    /** Returns what the first applicant has entered in a step. Undefined if the step hasn't been opened on this page. */
    entered: <Entered extends object>(id: string): Entered | undefined =>
      [...opened.values()].find(({ stage }) => stage.id === id)?.entered.value as Entered | undefined,

    /** Opens the steps of a page, with their data from the bank. */
    async stepsOf(at: number): Promise<readonly OpenStep[]> {
      if (this.pages[at]!.stages?.some(({ type }) => type)) await readEmployments(this.pages[at]!);
      const steps = await Promise.all(
        this.milestones
          .filter((milestone) => milestone.at === at)
          .map(async ({ key, stage, index, employment }) => {
            const applicant = application.applicants[index];
            if (!applicant) return [];
            const before = opened.get(key);
            const isTheirs =
              before?.about.applicantId === applicant.applicantId &&
              before.about.employment?.id === employment?.id &&
              before.about.employment?.type === employment?.type;
            const same = isTheirs && !before.outdated;
            const step = same ? before : await stepOf(stage, application, applicant, employment);
            if (!step) return [];
            if (isTheirs && !same) step.earlier = before;
            // If the bank's proposal may have changed, the applicant hasn't seen the new one yet.
            if (isTheirs && !same) step.seen = !step.rules.isProposal && (before.done || before.seen);
            opened.set(key, step);
            if (this.pages[at]!.stages) step.about.skip = () => this.skip(step);
            step.about.isAnothers = () => isShared(stage) && isAnothers(applicant);
            step.about.revise = (id) => this.edit([...opened.values()].find((other) => other.stage.id === id)!);
            await (same && (step.rules.reckoned || isOpenToTwo(applicant)) ? step.refresh() : step.load());
            if (!before) step.seen = finished.includes(markOf(key, step));
            if (!before && step.seen && step.passed) step.done = true;
            const typed = before ? undefined : place?.typed[key];
            if (typed && step.entered.value) typeAgain(step.entered.value, typed);
            else if (typed) step.earlier = { remaining: (now) => void typeAgain(now, typed) };
            return [step];
          }),
      );
      return steps.flat();
    },
    /** Opens all steps, for screens that show the application as a whole. */
    async allSteps(): Promise<readonly OpenStep[]> {
      return (await Promise.all(this.pages.map((_, at) => this.stepsOf(at)))).flat();
    },

    /** Reads which applicants have joined in the meantime. From then on, their data is reloaded, as they can change it themselves. */
    readJoined: () => reach(() => fetchJoined(application)),

    /** Opens a page with one of its sections: the one with the key `wanted` or, without a key, the first that has to be filled in. */
    async show(at: number, wanted = ""): Promise<void> {
      turns++;
      const isHere = staying();
      const place = await wayTo(at);
      if (isHere()) await arriveAt(place, wanted);
    },
    /** Opens a section of the page, or closes all. If something that the section depends on has changed, it starts again. */
    async choose(step: OpenStep | null): Promise<void> {
      if (step?.outdated) return this.show(this.at, this.milestones.find((milestone) => this.stepAt(milestone) === step)!.key);
      this.current = step;
    },
    /** Continues after a stage is finished. */
    async next(): Promise<void> {
      for (const step of this.steps) step.seen = true;
      if (this.editing) return this.proceed();
      const { at, page } = this;
      if (!page.silent && this.milestones.some((milestone) => milestone.at < at && isOpenAgain(this.stepAt(milestone)))) {
        await this.proceed();
        if (this.at < at) showMessages(null, [form.continueInvalid]);
        return;
      }
      const isHere = staying();
      const following = this.at + 1;
      const place = this.page.silent ? following : await wayTo(following);
      if (!isHere()) return;
      if (place === following) for (const step of this.steps) step.done ||= step.passed;
      await arriveAt(place);
    },
    back(): Promise<void> {
      const earlier = this.pages.slice(0, this.at);
      return this.show(earlier.findLastIndex(({ silent }) => !silent));
    },
    /**
     * Handles Back: closes the component that is shown instead of the stage, ends a change that was started from the review, or opens the
     * previous stage.
     */
    leaveStage(): void | Promise<void> {
      if (this.plugin) return this.showPluginComponent(null);
      return this.editing ? this.proceed() : this.back();
    },
    /** Handles the browser's Forward: opens the stage again from which the user has gone back, unless something was changed since. */
    async goForward(): Promise<void> {
      const following = this.milestones.find(({ at }) => at > this.at)?.at ?? furthest + 1;
      const isUnchanged = this.steps.every(({ done, changed }) => done && !changed);
      if (following <= furthest && isUnchanged && !this.plugin && !this.editing) await this.show(following);
    },
    /** Goes to the first stage that isn't finished. */
    async proceed(): Promise<void> {
      const isHere = staying();
      await prepare();
      const steps = await Promise.all(this.pages.map((_, at) => this.stepsOf(at)));
      if (!isHere()) return;
      // In a draft, optional steps count as seen only if something was entered on a later page. An existing customer's financial details
      // don't count, as the bank knew them before.
      const wasEntered = ({ done, stage, about }: OpenStep) => done && (about.applicant.newApplicant || !stage.type);
      const last = this.editing || finished.length ? 0 : steps.findLastIndex((own) => own.some(wasEntered));
      for (const step of steps.slice(0, Math.max(0, last)).flat()) step.seen = true;
      // Steps that haven't been seen are still asked for, e.g. the debts of a new co-applicant.
      for (const step of steps.flat()) step.done ||= step.seen && step.passed;
      const isDone = (own: readonly OpenStep[], page: Stage) =>
        page.id === "orientation" || isEmpty(page, own) || (own.length > 0 && own.every(({ done, passed }) => done && passed));
      const open = steps.findIndex((own, at) => !isDone(own, this.pages[at]!));
      const place = await wayTo(open < 0 ? this.pages.length - 1 : open);
      if (!isHere()) return;
      // If the change has made another section necessary, the user returns to the review after that one, too.
      this.editing &&= place < this.reached && steps[place]!.length > 0;
      await arriveAt(place);
    },
    /**
     * Saves a section and opens the next one that has to be filled in. After the last one, all sections are closed, and the user continues
     * with the stage's own button.
     * All sections are also closed after one that was opened from the review, or in which a customer has completed the details that the
     * bank knows.
     */
    async finish(step: OpenStep): Promise<void> {
      const isHere = staying();
      closeNotificationMessages("info"); // the user has already read who has joined
      if (await isTold(step)) return isHere() ? this.show(this.at) : undefined;
      await reach(() => step.save());
      for (const other of opened.values()) {
        if (other.behind) await other.save();
        if (other.rules.reckoned && other !== step) await other.refresh();
      }
      const passed = [...opened].filter(([, { done, seen, outdated }]) => (done || seen) && !outdated);
      saveHandoff({ ...handoff(), finished: passed.map(([key, one]) => markOf(key, one)), otherVehicle: application.otherVehicle });
      tellSaved(application.submissionId);
      onSaved?.(step, journey);
      if (!isHere()) return;
      if (!this.page.stages || this.steps.length === 1) return this.next();
      const place = this.steps.indexOf(step) + 1;
      const { applicants } = application;
      const { length } = applicants;
      await prepare();
      const others =
        applicants.length !== length || (this.page.stages.some(({ type }) => type) && applicants.some((one) => !one.employments));
      const mayHaveChanged = ({ outdated, about }: OpenStep) => outdated || isOpenToTwo(about.applicant);
      const steps = others || this.steps.some(mayHaveChanged) ? await this.stepsOf(this.at) : this.steps;
      if (!isHere()) return;
      this.steps = steps;
      if (this.current !== step && this.steps.includes(this.current!)) return; // the user has opened another section in the meantime
      const rest = this.steps.slice(place);
      const stays = this.editing || (!application.settings.plain && isPrefilled(step.stage) && !applicants[0]!.newApplicant);
      const following = rest.find(({ done }) => !done) ?? this.steps.find(({ passed }) => !passed); // an earlier one may have been skipped
      const unseen = this.editing && [...rest, ...this.steps].find(({ done, seen }) => !done && !seen);
      this.current = (stays ? unseen : following) || null;
    },
    /** Opens the next section without saving this one. Unsaved entries are discarded. */
    async skip(step: OpenStep): Promise<void> {
      if (step.changed) await step.entered.read();
      this.current = this.steps[this.steps.indexOf(step) + 1] ?? null;
    },
    /** Opens a step again. Once it is done, the journey returns to where it was. */
    async edit(step: OpenStep): Promise<void> {
      const { at, key } = this.milestones.find((milestone) => this.stepAt(milestone) === step)!;
      const reached = this.editing ? this.reached : this.at;
      step.about.changing = true;
      await this.show(at, key);
      if (this.current !== opened.get(key)) return; // the step may have been replaced by a new one
      this.reached = reached;
      this.editing = true;
    },
    /** Returns the steps on all pages that have unsaved entries. */
    unsaved(): readonly OpenStep[] {
      const applies = ({ about }: OpenStep) => application.applicants.some(({ applicantId }) => applicantId === about.applicantId);
      // Leaves out applicants who were removed, as their entries must not go to the next co-applicant.
      return [...opened.values()].filter((step) => step.changed && applies(step));
    },
    /**
     * Saves the unsaved entries for the page that is loaded next. Returns false if some of them can't be saved and the user doesn't agree
     * to lose them.
     */
    async mayLeavePage(mayLose = () => askUser(origination.common.warning, nls.otherLanguage)): Promise<boolean> {
      if (!application.submissionId || this.ended) return true;
      const unsaved = this.unsaved();
      const changed = [...opened].filter(([, step]) => unsaved.includes(step));
      const typed = changed.flatMap(([key, { entered, sent }]) => {
        const kept = typedIn(entered.value!, sent);
        return kept ? [[key, kept] as const] : [];
      });
      if (typed.length < changed.length && !(await mayLose())) return false;
      const section = [...opened].find(([, step]) => step === this.current)?.[0];
      keepTyped({ at: this.at, section, reached: this.editing ? this.reached : undefined, typed: Object.fromEntries(typed) });
      return true;
    },
    /**
     * Reloads the page after the applicant has changed the application in another window, so that it shows the current data. The page isn't
     * reloaded if that would lose entries.
     */
    async savedElsewhere(submissionId: string): Promise<void> {
      if (submissionId !== application.submissionId || this.ended) return;
      if (!(await this.mayLeavePage(async () => false))) return;
      reloadPage(); // otherwise, the page would send outdated data
    },
    /** Opens a draft at the first unfinished stage or, after a reload, where the applicant was before. */
    async resume(): Promise<void> {
      await this.proceed();
      if (!place) return;
      await this.show(place.at, place.section);
      this.reached = place.reached ?? 0;
      this.editing = place.reached !== undefined;
    },
    /** Ends a cancelled application. A reload doesn't open it again. */
    cancelled(): void {
      saveHandoff();
      this.ended = true;
    },
    showPluginComponent(name: string | null, params?: object): void | Promise<void> {
      // Something that was saved there may affect the sections of this page.
      if (!name && this.steps.some(({ outdated }) => outdated)) return this.show(this.at);
      turns++;
      this.plugin = name ? { name, params } : null;
    },
    /** Ends a submitted application, and opens the last stage, which confirms the submission. */
    async submitted(): Promise<void> {
      saveHandoff();
      this.ended = true;
      this.editing = false;
      await this.show(this.pages.length - 1); // the applicant may have gone back while the application was being submitted
    },
  });

  /** True if a step has unsaved changes or is incomplete, or if something that it depends on has changed. */
  const isOpenAgain = (step?: OpenStep) => !!step && (!step.passed || step.outdated);

  /** True for another applicant who can log in, and so may be changing their details at the same time. */
  const isAnothers = (applicant: Applicant) => !!applicant.partyId && applicant !== (coApplicant(application) ?? application.applicants[0]);

  /**
   * True if two users can change an applicant's details: a co-applicant who can log in, and the primary applicant. Co-applicants can't
   * change the primary applicant's details.
   */
  const isOpenToTwo = (applicant: Applicant) => isAnothers(applicant) || applicant === coApplicant(application);

  /**
   * Reloads the steps of customers who have joined in the meantime, and `step` if another applicant has changed it. Informs the user, and
   * returns true if `step` was reloaded.
   */
  async function isTold(step: OpenStep): Promise<boolean> {
    const customers = (await reach(() => fetchJoined(application))).filter(({ newApplicant }) => !newApplicant);
    const theirs = [...opened.values()].filter(({ about }) => customers.includes(about.applicant));
    const { applicant } = step.about;
    const isTold = !theirs.includes(step) && isOpenToTwo(applicant) && (await reach(step.isToldElsewhere));
    const outdated = isTold ? [...theirs, step] : theirs;
    if (!outdated.length) return false;
    for (const one of outdated) one.stated = false;
    await Promise.all(outdated.map(({ entered }) => entered.read()));
    const joined = customers.map(({ firstName }) => format(nls.joined, { firstName }));
    showMessages(null, isTold ? [...joined, service.changedShown] : joined, "INFO");
    return outdated.includes(step);
  }

  async function reach<T>(call: () => Promise<T>): Promise<T> {
    try {
      return await call();
    } catch (failed) {
      if (!application.userId && failed instanceof FailedCall && failed.status === 401)
        runInAction(() => {
          journey.expired = true;
        });
      throw failed;
    }
  }

  /**
   * Returns the index of the page that opens if the user wants to go to page `at`. An earlier page opens if it can't be skipped: a silent
   * stage, which has to send something to the bank, or financial details that the bank refuses.
   */
  async function wayTo(at: number): Promise<number> {
    const between = journey.ended ? [] : journey.pages.slice(journey.at, at);
    const finances = between.findIndex(isTemplated);
    const isRight = finances < 0 || !!(await unlessFailed(() => reach(validateAll)));
    const stop = isRight ? between.findIndex(({ silent }) => silent) : finances;
    return stop < 0 ? at : journey.at + stop;
  }

  async function arriveAt(at: number, wanted = ""): Promise<void> {
    turns++;
    const isHere = staying();
    const steps = await reach(async () => {
      if (journey.pages[at]!.id !== "orientation") await prepare();
      return journey.stepsOf(at);
    });
    if (!isHere()) return;
    if (isEmpty(journey.pages[at]!, steps)) return arriveAt(at + (at < journey.at ? -1 : 1));
    runInAction(() => {
      journey.at = at;
      journey.editing &&= !journey.pages[at]!.silent; // a silent stage continues to the review by itself
      furthest = Math.max(furthest, at);
      journey.steps = steps;
      journey.current = opened.get(wanted) ?? steps.find(({ done }) => !done) ?? null;
      journey.plugin = null;
    });
  }

  function validateAll() {
    const own = coApplicant(application);
    return validateFinances(application, own ? [own] : application.applicants);
  }

  async function prepare() {
    if (application.submitted) return;
    if (!application.submissionId) await begin(application);
    if (!coApplicant(application)) await matchApplicants(application);
  }

  const readEmployments = (page: Stage) =>
    Promise.all(
      application.applicants.map(async (applicant) => {
        const read = isTemplated(page) ? fetchTemplatedEmployments : fetchPrimaryEmployment;
        if (applicant.employments && !isAnothers(applicant)) return;
        applicant.employments = await read({ submissionId: application.submissionId, applicantId: applicant.applicantId });
      }),
    );

  return journey;
}
