import { runInAction } from "mobx";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { format } from "@/base-models/formatters";
import { closeNotificationMessages, showMessages } from "@/base-models/messages";
import { handoff, reloadPage, saveHandoff } from "@/base-models/page";
import { askUser } from "@/base-models/questions";
import { FailedCall } from "@/base-models/request";
import { viewModel } from "@/framework/screen";
import type { Applicant, Employment } from "@/records/applications";
import { nls as generic } from "@/resources/nls/origination-generic";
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

/** A stage or one section of it, as it stands in the list of all that lies ahead. */
export interface Milestone {
  key: string;
  /** Its stage's place among the pages. */
  at: number;
  stage: Stage;
  /** The place of whom it concerns among the applicants. */
  index: number;
  /** To which the finances belong that are asked for there. */
  employment?: Employment;
  /** Its place among the applicant's. */
  place: number;
  heading: string;
}

/** What an application's stages work on: their `rootModel`. */
export type Journey = ReturnType<typeof createJourney>;

/** The ways out that every stage has. Only who began the application can cancel it. */
export const waysOut = (journey: Journey) => ({
  onBack: journey.at > 0 && !journey.editing ? () => journey.back() : undefined,
  onCancel: coApplicant(journey.application) ? null : () => journey.showPluginComponent("cancel-application"),
  onLater: () => journey.showPluginComponent("user-creation"),
});

/** What the bank knows of its customers, by its codes: who they are, their papers, where they live and work. */
const isPrefilled = ({ workflowId = "" }: Stage): boolean => ["PERINF", "IDINF", "CONINF", "EMPINF"].includes(workflowId);

/** By what a page that loads anew knows a step again. Finances belong to an employment, and begin anew with another, a consent to what the bank has reckoned. */
const markOf = (key: string, { about: { employment }, reckoned }: OpenStep): string =>
  [key, employment?.id, employment?.type, reckoned].filter((part) => part !== undefined).join("/");

/** Of some employments, the bank asks for no finances at all: their page is passed over. */
const isEmpty = (page: Stage, steps: readonly OpenStep[]): boolean => isTemplated(page) && !steps.length;

export function createJourney(
  application: Application,
  stages: readonly Stage[],
  { coApp, stages: alsoTheirs }: CoApplicantFlow,
  onSaved?: (step: OpenStep, journey: Journey) => void,
  /** Where the applicant was before the page was loaded anew. */
  place?: Place,
) {
  const opened = new Map<string, OpenStep>();
  /** The steps that the applicant had passed before this page was loaded anew. Of some, such as debts that nobody has, the bank holds nothing. */
  const { finished = [] }: HandOff = application.submissionId ? (handoff() ?? {}) : {};
  let turns = 0;
  /** The last page that was shown here. */
  let furthest = 0;
  /** Whether the user has stayed where he was. If not, what was on its way leads nowhere any more. */
  const staying = () => {
    const before = turns;
    return () => before === turns;
  };
  const isShared = ({ id }: Stage) => coApp.some((shared) => shared.id === id);
  /** Those for which a section is to be filled in; none in particular for what isn't about finances. */
  const employmentsFor = ({ type }: Stage, applicant?: Applicant): { employment?: Employment; place: number }[] =>
    type && applicant?.employments?.length
      ? applicant.employments
          .map((employment, place) => ({ employment, place }))
          .filter(({ employment: { groups } }) => !groups || groups[type])
      : [{ place: 0 }];

  const journey = viewModel({
    application,
    /** The application was begun before, and is gone on with. */
    resumed: !!application.submissionId,
    /** The present page, of `pages`. */
    at: 0,
    /** Its steps: several where it has sections, none where it is a stage of another kind. */
    steps: [] as readonly OpenStep[],
    /** The open section's step; none where all are closed. */
    current: null as OpenStep | null,
    /** The review, or a stage that can't go on so, has sent the user back to change something. */
    editing: false,
    /** From which page that was: those before it have been seen. */
    reached: 0,
    /** Nothing of it is to be filled in any more. */
    ended: application.submitted,
    /** A visitor's session has ended, and with it his application. */
    expired: false,
    /** What is shown in place of the stage, such as "cancel-application". */
    plugin: null as { name: string; params?: object } | null,

    /** The stages in their order. Whoever was added to the application passes only some. */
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
    /** Only what each of them fills in says whose it is. */
    headingOf: ({ stage, about }: OpenStep): string =>
      headingOf(stage, application, isShared(stage) ? about.applicant : undefined, about.employment),
    stepAt: ({ key }: Milestone): OpenStep | undefined => opened.get(key),
    /** What the first applicant has entered in a step, where it was opened here. */
    entered: <Entered extends object>(id: string): Entered | undefined =>
      [...opened.values()].find(({ stage }) => stage.id === id)?.entered.value as Entered | undefined,

    /** The steps of a page with what the bank holds of them. */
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
            // What the bank proposes otherwise by now, nobody has seen yet.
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
    /** All steps, for those who read the application as a whole. */
    async allSteps(): Promise<readonly OpenStep[]> {
      return (await Promise.all(this.pages.map((_, at) => this.stepsOf(at)))).flat();
    },

    /** Reads who else takes part by now: what he has told the bank is read anew from then on. */
    readJoined: () => reach(() => fetchJoined(application)),

    /** Leads to a page, with one of its sections open: the one asked for by its milestone's key, else the first that is to be filled in. */
    async show(at: number, wanted = ""): Promise<void> {
      turns++;
      const isHere = staying();
      const place = await wayTo(at);
      if (isHere()) await arriveAt(place, wanted);
    },
    /** Opens a section of the page, or closes all. One that answers to what has changed since begins anew. */
    async choose(step: OpenStep | null): Promise<void> {
      if (step?.outdated) return this.show(this.at, this.milestones.find((milestone) => this.stepAt(milestone) === step)!.key);
      this.current = step;
    },
    /** The way on from a stage that is finished. */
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
    /** What Back does: it closes what is shown in place of the stage, ends a change that the review led to, or leads to the stage before. */
    leaveStage(): void | Promise<void> {
      if (this.plugin) return this.showPluginComponent(null);
      return this.editing ? this.proceed() : this.back();
    },
    /** What Forward does: it opens the stage again from which Back has led here, unless something was changed since. */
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
      // Whoever takes up a draft has seen what may be left out only where something was done on a later page. A customer's finances were known before.
      const wasEntered = ({ done, stage, about }: OpenStep) => done && (about.applicant.newApplicant || !stage.type);
      const last = this.editing || finished.length ? 0 : steps.findLastIndex((own) => own.some(wasEntered));
      for (const step of steps.slice(0, Math.max(0, last)).flat()) step.seen = true;
      // What has come up since, such as the debts of whoever has joined, is asked for.
      for (const step of steps.flat()) step.done ||= step.seen && step.passed;
      const isDone = (own: readonly OpenStep[], page: Stage) =>
        page.id === "orientation" || isEmpty(page, own) || (own.length > 0 && own.every(({ done, passed }) => done && passed));
      const open = steps.findIndex((own, at) => !isDone(own, this.pages[at]!));
      const place = await wayTo(open < 0 ? this.pages.length - 1 : open);
      if (!isHere()) return;
      // Another section that has become necessary leads back to the review, too.
      this.editing &&= place < this.reached && steps[place]!.length > 0;
      await arriveAt(place);
    },
    /**
     * Keeps a section and opens the next one that is to be filled in. After the last one all are closed: the stage's own button leads on. So they
     * are after one that was opened again from the review, to which that button returns, or in which a customer has completed what the bank knows.
     */
    async finish(step: OpenStep): Promise<void> {
      const isHere = staying();
      closeNotificationMessages("info"); // whoever has joined was read before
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
      if (this.current !== step && this.steps.includes(this.current!)) return; // the user goes on in another one meanwhile
      const rest = this.steps.slice(place);
      const stays = this.editing || (!application.plain && isPrefilled(step.stage) && !applicants[0]!.newApplicant);
      const following = rest.find(({ done }) => !done) ?? this.steps.find(({ passed }) => !passed); // an earlier one may have been skipped
      const unseen = this.editing && [...rest, ...this.steps].find(({ done, seen }) => !done && !seen);
      this.current = (stays ? unseen : following) || null;
    },
    /** Leaves a section as the bank has it, for the next one. */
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
      if (this.current !== opened.get(key)) return; // the step itself may have begun anew
      this.reached = reached;
      this.editing = true;
    },
    /** The sections of all pages in which something stands that the bank doesn't have. */
    unsaved(): readonly OpenStep[] {
      const applies = ({ about }: OpenStep) => application.applicants.some(({ applicantId }) => applicantId === about.applicantId);
      return [...opened.values()].filter((step) => step.changed && applies(step)); // who joins next isn't who has left
    },
    /** Has the page find what stands in it once it was loaded anew. What can't be written down is lost, if the user agrees. */
    async mayLeavePage(mayLose = () => askUser(generic.common.warning, nls.otherLanguage)): Promise<boolean> {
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
    /** The applicant has changed the application in another window: the page begins anew with what the bank has now. */
    async savedElsewhere(submissionId: string): Promise<void> {
      if (submissionId !== application.submissionId || this.ended) return;
      if (!(await this.mayLeavePage(async () => false))) return;
      reloadPage(); // what is pressed from now on would send what the bank had before
    },
    /** Shows a draft from where it stopped, or where the applicant was a moment ago. */
    async resume(): Promise<void> {
      await this.proceed();
      if (!place) return;
      await this.show(place.at, place.section);
      this.reached = place.reached ?? 0;
      this.editing = place.reached !== undefined;
    },
    /** The application was cancelled: a reload begins nothing anew. */
    cancelled(): void {
      saveHandoff();
      this.ended = true;
    },
    showPluginComponent(name: string | null, params?: object): void | Promise<void> {
      // What was saved there may have changed what the page's sections answer to.
      if (!name && this.steps.some(({ outdated }) => outdated)) return this.show(this.at);
      turns++;
      this.plugin = name ? { name, params } : null;
    },
    /** The application is with the bank, and all else is done: nothing of it is changed here any more. The last stage says so. */
    async submitted(): Promise<void> {
      saveHandoff();
      this.ended = true;
      this.editing = false;
      await this.show(this.pages.length - 1); // the applicant may have gone back while it was on its way
    },
  });

  /** Something in it was changed and not kept, or it answers to something that has changed since. */
  const isOpenAgain = (step?: OpenStep) => !!step && (!step.passed || step.outdated);

  /** Whoever applies, too, and can sign in may be at work on it at the same time. */
  const isAnothers = (applicant: Applicant) => !!applicant.partyId && applicant !== (coApplicant(application) ?? application.applicants[0]);

  /** He who began the application may fill in for those who have joined, and is alone in what is his. */
  const isOpenToTwo = (applicant: Applicant) => isAnothers(applicant) || applicant === coApplicant(application);

  /** Whether somebody else who applies has told the bank what the step is about since the page was opened. Says so, and shows what the bank knows. */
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
   * Where the way to a page leads, whoever asks for it: there, or to what lies before it and can't be passed by. That is a stage that shows nothing
   * but tells the bank something, and finances that the bank refuses.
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
      journey.editing &&= !journey.pages[at]!.silent; // it leads on to the review itself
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
