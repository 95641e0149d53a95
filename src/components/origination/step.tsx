import { Text } from "@mantine/core";
import { observable, toJS } from "mobx";
import { observer } from "mobx-react-lite";
import { type ReactNode, useEffect } from "react";
import { type Reading, reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { locateComponent } from "@/framework/component";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { RowSections, type SectionedRows } from "@/framework/elements/api/display/row-sections";
import { dropOpenRows, hasOpenRows } from "@/framework/elements/api/fields/open-rows";
import { Choosing, Demanded } from "@/framework/elements/api/fields/validation-group";
import type { Readings } from "@/framework/elements/api/forms/flow";
import { childScreen, type Screen, viewModel } from "@/framework/screen";
import type { Applicant, Employment } from "@/records/applications";
import type { Application } from "./application";
import type { Stage } from "./flows";
import { fetchMandatoryFields } from "./mandatory-fields";
import { nls } from "./product.texts";

/** Whose data a step holds, and in which application. It also fills the places of the addresses: `fetch({ url: "submissions/{submissionId}/…" }, about)`. */
export interface StepContext<Settings = object> {
  submissionId: string;
  applicantId: string;
  application: Application;
  /** For a stage that concerns all of them, the first. */
  applicant: Applicant;
  /** Of a step that asks for finances: to which of the applicant's employments they belong. */
  employment?: Employment;
  /** Leads to another step, to be changed; nothing outside of the journey. */
  revise?: (id: string) => Promise<void>;
  /** Whether it is another applicant's own part, and he can sign in to fill it in. */
  isAnothers?: () => boolean;
  /** Leads on from a section without keeping it. */
  skip?: () => Promise<void>;
  /** The applicant has come back from the review to change it. */
  changing?: boolean;
  /**
   * Is told of what was sent before the step is saved, such as a row's deletion: the bank holds something else than it has read. What of the form
   * is with the bank by that, and not still to be sent, is put into what was sent before.
   */
  onPartSaved?: (put?: (sent: object) => void) => void;
  settings: Settings;
}

/** What a step of an application is made of. The markets take the product's and change what differs. */
interface StepRules<Entered extends object, Settings extends object = object, Lists extends object = object> {
  /** Details in which markets differ, for all that follows to read. */
  settings?: Settings;
  /** Lists that the bank keeps, to choose from and to say in the review what a code means: `{ types: () => enumeration("…") }`. */
  lists?: { [Name in keyof Lists]: (about: StepContext<Settings>) => Promise<Lists[Name]> };
  /** What the fields begin with where the bank holds nothing yet. It is observable in all depth. */
  initialValues: (about: StepContext<Settings>) => Entered;
  /** What the bank holds of it; nothing where the step is still to be done. */
  read?: (about: StepContext<Settings>) => Promise<Partial<NoInfer<Entered>> | undefined>;
  /** Whether what the bank holds is all that the application needs. If not, the step is marked, and asked for. */
  isComplete?: (entered: NoInfer<Entered>, about: StepContext<Settings>) => boolean;
  /** What the bank holds at first is its proposal: as long as the applicant hasn't made it his own, nothing counts as missing. */
  isProposal?: boolean;
  /** What the applicant pays by it. The bank reckons that by what other steps say, too: it is read anew wherever it is shown, and asked for again once it is more. */
  reckoned?: (entered: NoInfer<Entered>) => number;
  /** What of the application it answers to, such as the amount that offers are made for. Once that has changed, the step begins anew. */
  resetOn?: (about: StepContext<Settings>) => unknown;
  /**
   * What of it answers to other steps, too, such as a price or who may be an owner. Once they have said something else, the step begins anew with
   * that, and with the rest of what was typed.
   */
  settled?: readonly {
    name: keyof NoInfer<Entered>;
    by: (about: StepContext<Settings>) => unknown;
    /** Adds to what stands there now what still counts of what was typed. Without it, nothing of that does. */
    keep?: (now: never, typed: never) => unknown;
  }[];
  /** What it sends of other steps, such as a name. Once that was corrected there, the bank is sent it here, too. */
  quotes?: (entered: NoInfer<Entered>, about: StepContext<Settings>) => unknown;
  /** The step may be left out: nothing there isn't something missing. */
  optional?: boolean | ((entered: NoInfer<Entered>, about: StepContext<Settings>) => boolean);
  /** A button leads on without it. */
  skips?: boolean;
  /** The bank's own data of its customers: they only read it. */
  known?: boolean | ((entered: NoInfer<Entered>, about: StepContext<Settings>) => boolean);
  /** The step only tells something. */
  onlyTells?: boolean;
  /** What the button says that keeps it, where that isn't "Continue". */
  submit?: string;
  /** Says more of it, to whoever points at it. */
  submitTitle?: string;
  /** The form's sections, with fields for the members of what is entered. */
  fields: (entered: NoInfer<Entered>, about: StepContext<Settings>, lists: Readings<Lists>) => ReactNode;
  /** Sends it. Not called where nothing has changed since the bank has it. */
  save?: (entered: NoInfer<Entered>, about: StepContext<Settings>) => Promise<unknown>;
  /** What the review says of it. */
  rows: (entered: NoInfer<Entered>, lists: Lists, about: StepContext<Settings>) => SectionedRows;
}

type ApplicationStep<Entered extends object, Settings extends object, Lists extends object> = Screen<object, OpenStep> & {
  rules: StepRules<Entered, Settings, Lists>;
};

/** A step of an application: the default export of `<step>.screen.tsx`. Its host checks it, saves it and leads on. */
export const step = <Entered extends object, Settings extends object = object, Lists extends object = object>(
  rules: StepRules<Entered, Settings, Lists>,
): ApplicationStep<Entered, Settings, Lists> => ({
  ...childScreen<OpenStep>((opened) => <StepFields step={opened} />),
  rules,
});

interface More<Entered extends object, Settings extends object, Lists extends object, MoreEntered extends object> {
  /** The settings that differ. */
  settings?: Partial<Settings>;
  /** What else is entered, or begins otherwise. */
  initialValues?: (about: StepContext<Settings>) => MoreEntered;
  read?: (about: StepContext<Settings>) => Promise<Partial<MoreEntered> | undefined>;
  /** The sections below the product's. */
  fields?: (entered: Entered & MoreEntered, about: StepContext<Settings>, lists: Readings<Lists>) => ReactNode;
  /** What else is sent, once the product's own call has gone well. */
  save?: (entered: Entered & MoreEntered, about: StepContext<Settings>) => Promise<unknown>;
  /** The rows below the product's. */
  rows?: (entered: Entered & MoreEntered, lists: Lists, about: StepContext<Settings>) => SectionedRows;
}

/** The rules of a product's step with other settings and more to enter: `step({ ...extendedStep(product, { … }), what: differs })`. */
export const extendedStep = <
  Entered extends object,
  Settings extends object,
  Lists extends object,
  MoreEntered extends object = Record<never, never>,
>(
  { rules }: { rules: StepRules<Entered, Settings, Lists> },
  more: More<Entered, Settings, Lists, MoreEntered>,
): StepRules<Entered & MoreEntered, Settings, Lists> => ({
  ...rules,
  settings: { ...rules.settings, ...more.settings } as Settings,
  initialValues: (about) => ({ ...rules.initialValues(about), ...more.initialValues?.(about) }) as Entered & MoreEntered,
  async read(about) {
    const [held, further] = await Promise.all([rules.read?.(about), more.read?.(about)]);
    return held && ({ ...held, ...further } as Partial<Entered & MoreEntered>);
  },
  fields: (entered, about, lists) => (
    <>
      {rules.fields(entered, about, lists)}
      {more.fields?.(entered, about, lists)}
    </>
  ),
  save:
    (rules.save || more.save) &&
    (async (entered, about) => {
      await rules.save?.(entered, about);
      await more.save?.(entered, about);
    }),
  rows: (entered, lists, about) => [...rules.rows(entered, lists, about), ...(more.rows?.(entered, lists, about) ?? [])],
});

// biome-ignore lint/suspicious/noExplicitAny: what a step holds, only its own rules know
type AnyRules = StepRules<any, any, any>;

/** Opens a step by its component's name, in the layer in force. Nothing where the component isn't a step. */
export async function stepOf(
  stage: Stage,
  application: Application,
  applicant: Applicant,
  employment?: Employment,
): Promise<OpenStep | undefined> {
  const { screen } = await locateComponent(stage.component ?? stage.id, stage.family ?? "origination");
  const { rules } = screen as { rules?: AnyRules };
  return rules && openStep(stage, rules, application, applicant, employment);
}

const keptRowsIn = (record: object = {}): number => Object.values(record).filter(Array.isArray).flat().length;

/** A step that somebody is in, or has been in. It keeps what was entered while the application is open. */
export type OpenStep = ReturnType<typeof openStep>;

function openStep(stage: Stage, rules: AnyRules, application: Application, applicant: Applicant, employment?: Employment) {
  const about: StepContext = {
    submissionId: application.submissionId,
    applicantId: applicant.applicantId,
    application,
    applicant,
    employment,
    settings: rules.settings ?? {},
  };
  const lists = Object.fromEntries(Object.entries(rules.lists ?? {}).map(([name, call]) => [name, reading(() => call(about))])) as Record<
    string,
    Reading<unknown>
  >;
  const { settled = [] } = rules;
  const basis = () => [rules.resetOn, ...settled.map(({ by }) => by)].map((by) => JSON.stringify(by?.(about)));
  const quoted = (entered: object) => JSON.stringify(rules.quotes?.(entered, about));
  const isEnough = (entered: Record<string, unknown>, mandatory: readonly string[]): boolean =>
    mandatory.every((name) => entered[name] !== "" && entered[name] != null) && (rules.isComplete?.(entered, about) ?? true);
  /** From what each of the forms was filled in that were read. */
  const known = new WeakMap<object, { held?: object; mandatory: readonly string[] }>();
  const opened = viewModel({
    stage,
    about,
    rules,
    lists,
    /** As it was when this was read or saved last. */
    basis: basis(),
    done: false,
    /** The applicant has gone on from it: what may be left out counts as done then. */
    seen: false,
    /** What was entered, as the bank has it. */
    sent: "",
    /** What the bank held when it was read last. Unknown once something was sent. */
    held: undefined as string | undefined,
    /** What other steps had said when this one was read last. */
    quoted: undefined as string | undefined,
    /** The bank holds something, but not enough. */
    lacking: false,
    /** The names of the fields that this application needs beside those that always have to be filled in. */
    mandatory: [] as readonly string[],
    entered: reading(
      async (): Promise<object> => {
        const [held, mandatory] = await Promise.all([rules.read?.(about), fetchMandatoryFields(stage.id, application, applicant)]);
        const entered = observable({ ...rules.initialValues(about), ...held });
        known.set(entered, { held, mandatory });
        return entered;
      },
      (entered) => {
        const { held, mandatory } = known.get(entered)!;
        opened.sent = wordingOf(entered);
        opened.held = JSON.stringify(held);
        opened.quoted = quoted(entered);
        opened.mandatory = mandatory;
        opened.done = !!held && isEnough(entered as Record<string, unknown>, mandatory);
        opened.lacking = !!held && !opened.done && !rules.isProposal;
        Object.assign(entered, opened.earlier?.remaining(entered));
        opened.earlier = undefined;
      },
    ),
    /** What was typed before the step or its page began anew, until this one was read. */
    earlier: undefined as { remaining: (now: object) => object | undefined } | undefined,
    /** The step answers to something that has changed since. */
    get outdated(): boolean {
      return basis().join() !== this.basis.join();
    },
    /** What was typed and still counts where it begins anew, with what is there now. */
    remaining(now: object): object | undefined {
      const [own, ...others] = basis();
      const [before, ...othersBefore] = this.basis;
      if (!settled.length || own !== before) return undefined;
      if (!this.entered.value) return this.earlier?.remaining(now); // it couldn't be read
      if (!this.changed) return undefined;
      const outdated = settled.filter((_, at) => others[at] !== othersBefore[at]);
      const present: Record<string, unknown> = toJS(now as Record<string, unknown>);
      return Object.fromEntries(
        Object.entries(toJS(this.entered.value)).map(([name, typed]) => {
          const rule = outdated.find((one) => one.name === name);
          return [name, rule ? (rule.keep?.(present[name] as never, typed as never) ?? present[name]) : typed];
        }),
      );
    },
    /** Reads what the bank holds, at most once. */
    async load(): Promise<void> {
      await this.entered.readOnce();
    },
    /** Whether somebody else has told the bank all of it, or something new, since it was read, which would be lost by saving this. */
    async isToldElsewhere(): Promise<boolean> {
      if (!rules.save) return keptRowsIn(await rules.read?.(about)) > keptRowsIn(this.entered.value); // its own were kept one by one
      if (this.done && !(this.changed && this.held)) return false;
      const held = await rules.read?.(about);
      if (this.done) return JSON.stringify(held) !== this.held;
      return !!held && isEnough({ ...rules.initialValues(about), ...held }, this.mandatory);
    },
    /** What the bank has reckoned, as it was read last. */
    get reckoned(): number | undefined {
      const entered = this.entered.value;
      return entered && rules.reckoned?.(entered);
    },
    /** Reads anew what somebody else may have sent meanwhile, or what the bank reckons by now. What was entered here stays. */
    async refresh(): Promise<void> {
      if (this.changed) return;
      const { done, reckoned = 0 } = this;
      await this.entered.read();
      if ((this.reckoned ?? 0) > reckoned) this.seen = false;
      else if (done && this.passed) this.done = true; // the bank holds nothing of what may be left out
    },
    readLists(): void {
      for (const list of Object.values(lists)) if (list.value === undefined && !list.busy) list.read();
    },
    /** The bank had nothing, or not enough, until it was entered here. */
    stated: false,
    /** What the bank knows of its customers can't be changed here, nor what another applicant answers for. */
    get readOnly(): boolean {
      if (this.stated) return false;
      // Nothing there of what may be left out is his answer, too.
      if (about.isAnothers?.()) return this.done || this.passed;
      if (!this.done) return false;
      const { known } = rules;
      const entered = this.entered.value;
      return !applicant.newApplicant && !!(typeof known === "function" ? entered && known(entered, about) : known);
    },
    /** Something was entered that the bank hasn't been sent yet. */
    get changed(): boolean {
      const entered = this.entered.value;
      return !!entered && ((!!rules.save && wordingOf(entered) !== this.sent) || hasOpenRows(entered));
    },
    /** What stands in the form where only its fields have chosen, and not its user. */
    chosen: "",
    /** Its user would lose something by leaving. */
    get touched(): boolean {
      return this.changed && wordingOf(this.entered.value!) !== this.chosen;
    },
    choosing(choose: () => void): void {
      const { touched } = this;
      choose();
      if (!touched) this.chosen = wordingOf(this.entered.value!);
    },
    /** The bank has it as another step said it before. */
    get behind(): boolean {
      const entered = this.entered.value;
      return this.done && !this.changed && !this.outdated && !!entered && quoted(entered) !== this.quoted;
    },
    /** Whether the application can go on without it. */
    get passed(): boolean {
      const { optional } = rules;
      const entered = this.entered.value;
      const mayLack = typeof optional === "function" ? entered && optional(entered, about) : optional;
      return !this.changed && (this.done || (!!mayLack && !this.lacking));
    },
    /** The way of the step to the bank: meanwhile nothing of it can be changed, and it isn't sent twice. */
    saving: undefined as Promise<void> | undefined,
    save(): Promise<void> {
      this.saving ??= this.send().finally(() => {
        this.saving = undefined;
      });
      return this.saving;
    },
    async send(): Promise<void> {
      const entered = this.entered.value!;
      if (!this.readOnly && (!this.done || this.changed || this.behind)) {
        await rules.save?.(entered, about);
        this.held = undefined;
        this.stated = true;
      }
      dropOpenRows(entered);
      this.sent = wordingOf(entered);
      this.quoted = quoted(entered);
      this.basis = basis();
      this.done = true;
      this.lacking = false;
    },
  });
  about.onPartSaved = (put) => {
    if (put) {
      const sent = JSON.parse(opened.sent);
      put(sent);
      opened.sent = wordingOf(sent);
    }
    opened.held = undefined;
    opened.stated = true;
    opened.basis = basis();
  };
  return opened;
}

/** What was entered as one text, to tell whether it has changed. A file counts by its name, size and time. */
const wordingOf = (entered: object): string =>
  JSON.stringify(toJS(entered), (_, value) => (value instanceof File ? `${value.name} ${value.size} ${value.lastModified}` : value));

/** The fields of a step or, where a customer only reads it, what the bank knows. */
export const StepFields = observer(({ step }: { step: OpenStep }) => {
  useEffect(() => step.readLists(), [step]);
  return (
    <Loaded reading={step.entered} needed>
      {(entered) => (step.readOnly ? <StepRows step={step} /> : <Fields step={step} entered={entered} />)}
    </Loaded>
  );
});

const Fields = observer(({ step, entered }: { step: OpenStep; entered: object }) => (
  <Choosing value={step.choosing}>
    <Demanded value={step.mandatory}>{step.rules.fields(entered, step.about, step.lists)}</Demanded>
  </Choosing>
));

/** What the review says of a step, once the words for its codes are there. */
export const StepRows = observer(({ step }: { step: OpenStep }) => {
  const { entered, about, rules } = step;
  useEffect(() => step.readLists(), [step]);
  const lists = Object.entries(step.lists);
  const words = {
    value: lists.every(([, { value }]) => value !== undefined)
      ? Object.fromEntries(lists.map(([name, { value }]) => [name, value]))
      : undefined,
    failed: lists.some(([, { failed }]) => failed),
    retry: () => lists.forEach(([, list]) => void (list.failed && list.retry())),
  };
  return (
    <>
      <Loaded reading={entered}>
        {(entered) => <Loaded reading={words}>{(lists) => <RowSections among rows={rules.rows(entered, lists, about)} />}</Loaded>}
      </Loaded>
      {step.readOnly && about.isAnothers?.() && (
        <Text size="sm" c="dimmed" mt="xs">
          {format(nls.answersFor, { firstName: about.applicant.firstName })}
        </Text>
      )}
    </>
  );
});
