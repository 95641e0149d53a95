/*
 * Opens an application from a handed-over product choice or draft and shows it page by page.
 * Opening yields a journey, one of three marker strings or nothing, and the screen picks a view
 * for each outcome. A journey goes to Stages, which draws its present page as one form, as an
 * accordion of sections or as a named component, and passes the user's actions back to the
 * journey's methods. The journey is the state that these views share, and they are observers, so
 * they redraw when it changes. The kept place is read before opening and forgotten once it's no
 * longer needed.
 */
import { Button, Group, Text } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useEffect, useLayoutEffect, useRef, useState } from "react";
import { reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { format, formatCurrency, joinTexts } from "@/base-models/formatters";
import { beforeLanguage } from "@/base-models/language";
import { switchPage } from "@/base-models/page";
import { ProductPicture } from "@/components/home/product-picture";
import { WrongState } from "@/components/home/residence-fields";
import { Component, NamedComponent, useDashboard } from "@/framework/component";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { useCall } from "@/framework/elements/api/calls/use-call";
import { InfoDialog } from "@/framework/elements/api/display/confirm-dialog";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { tenureText } from "@/framework/elements/api/fields/tenure";
import { BackHandler, WayForward } from "@/framework/elements/api/forms/back-handler";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { StepAccordion } from "@/framework/elements/api/forms/step-accordion";
import { leaveVisit } from "@/framework/elements/core/shell/leave-visit";
import { type ComponentParams, type Screen, screen } from "@/framework/screen";
import { needSession, noteUserShown } from "@/framework/session/session-in-use";
import { signedInCustomer, signedInUser } from "@/framework/session/signed-in-user";
import { livesIn } from "@/records/parties";
import { nls as origination } from "@/resources/nls/origination-generic";
import { type Application, coApplicant, type HandOff, isOutOfReach, type MarketSettings, readApplication } from "./application";
import { nls as form } from "./application-form.texts";
import { readOffer } from "./chosen-offer";
import { useFinancialProfiles } from "./financial-profiles";
import { isTemplated } from "./financial-templates";
import { fetchCoApplicantFlow, fetchFlow, headingOf, type Stage } from "./flows";
import styles from "./journey.module.css";
import { createJourney, type Journey, waysOut } from "./journey-model";
import { JourneyProgress } from "./journey-progress";
import { logIn } from "./leave";
import { forgetTyped, keptPlace, onSavedElsewhere, type Place } from "./place";
import { nls } from "./product.texts";
import type { OpenStep } from "./step";
import { LaterButton, StepForm } from "./step-form";
import { fetchRegistrationRequired } from "./submission";
import { inStaffOrder } from "./workflow-order";

/**
 * The four members below are taken out by begin. Whatever else is passed stays together as the
 * market's settings and is put on the application.
 */
interface Settings extends MarketSettings {
  /** Folder of the products' flows, below `origination`. */
  flows?: string;
  /** Adapts a flow, e.g. changes its order. By default, the sections are in the order that the bank's staff have set. */
  arranged?: (stages: readonly Stage[], application: Application) => readonly Stage[] | Promise<readonly Stage[]>;
  /** The last page at which a draft can open, even if it's finished. By default, a draft opens at the first page that isn't finished. */
  resumesAt?: string;
  /** Called after each step that was saved. */
  onSaved?: (step: OpenStep, journey: Journey) => void;
}

interface Params {
  /**
   * If this is missing, an empty object stands in, and readApplication decides whether that
   * amounts to an application.
   */
  sessionStorageData?: HandOff;
  /** ID of the link through which an applicant registers. */
  regRefNo?: string;
}

/**
 * Creates the screen of an application, from the chosen product to the reference number. The product and the markets use it for
 * `product-base`.
 */
export const journey = (settings: Settings = {}): Screen<Params> =>
  screen(
    ({ params: { sessionStorageData = {}, regRefNo } }: ComponentParams<Params>) => {
      // Turns only undefined into null. Journeys and marker strings pass through unchanged, and
      // the view treats null as nothing chosen.
      const opening = reading(async () => (await start(sessionStorageData, settings)) ?? null);
      // With a registration link the view never shows the opening, so it isn't read here in that
      // case.
      if (!regRefNo) opening.read();
      return { opening, regRefNo };
    },
    ({ opening, regRefNo }) =>
      regRefNo ? (
        <Component name="register-by-link" params={{ notificationId: regRefNo }} />
      ) : (
        <Loaded reading={opening}>
          {(journey) =>
            journey === elsewhere ? (
              <WrongState />
            ) : journey === outOfReach ? (
              <OutOfReach />
            ) : journey === forPersons ? (
              <ForPersons />
            ) : journey ? (
              <Stages journey={journey} />
            ) : (
              <NothingChosen />
            )
          }
        </Loaded>
      ),
  );

/** Returned instead of a journey if the customer doesn't live in the chosen state. */
const elsewhere = "elsewhere";

/** Returned instead of a journey if the signed-in user acts for a company or for the bank. */
const forPersons = "forPersons";

/** Returned instead of a journey if the application was started in a visit that has ended. */
const outOfReach = "outOfReach";

/**
 * The markers are strings and a journey is an object, which is how start tells them apart.
 * Undefined stands for two cases: there is no application, or it's out of reach of a user who is
 * already signed in.
 */
type Started = Journey | typeof elsewhere | typeof outOfReach | typeof forPersons | undefined;

/**
 * The kept place is read before anything is awaited, so begin works with one fixed value. If begin
 * throws, the place isn't forgotten.
 */
async function start(handOff: HandOff, settings: Settings): Promise<Started> {
  const journey = await begin(handOff, settings, keptPlace());
  // A journey does this itself once it's shown, as the page may still be reloaded until then.
  if (typeof journey !== "object") forgetTyped();
  return journey;
}

/**
 * Each check returns at once, so their order decides which view wins. For example, a user who acts
 * by proxy gets forPersons even if the chosen state is wrong too, as livesIn is then never asked.
 * Flows are fetched only after all checks have passed.
 */
async function begin(
  handOff: HandOff,
  { flows, arranged = inStaffOrder, resumesAt, onSaved, ...settings }: Settings,
  place: Place | undefined,
): Promise<Started> {
  // Only an application that already has an ID can be out of reach. A visitor is offered the
  // login, while a signed-in user, whom logging in wouldn't help, gets undefined and so the view
  // for nothing chosen.
  if (handOff.submissionId && (await isOutOfReach(handOff))) return (await signedInUser()) ? undefined : outOfReach;
  const application = await readApplication(handOff);
  if (!application) return undefined;
  if (application.byProxy) return forPersons;
  // Has to be set before the flows are fetched and the journey is created, as both receive this
  // application.
  application.settings = settings;
  // All three matter to the next check: it applies to a new application with a chosen state and a
  // known user. A draft has a submissionId and skips it.
  const { submissionId, state, userId } = application;
  // The customer has logged in after choosing the state.
  if (!submissionId && state && userId && !(await livesIn(state, userId))) return elsewhere;
  // The result of the third call isn't used, but it must be awaited here, because available looks
  // at the application's offer next. The calls run side by side, as none needs another's result.
  const [{ productDetails }, theirs] = await Promise.all([
    fetchFlow(application, flows),
    fetchCoApplicantFlow(flows),
    unlessFailed(() => readOffer(application)),
  ]);
  // Stages are filtered before they are arranged, so a custom order only sees stages that can be
  // shown.
  const stages = await available(productDetails.productStages, application);
  const journey = createJourney(application, await arranged(stages, application), theirs, onSaved, place);
  if (application.submitted) {
    // A submitted application opens at its last page: with 6 pages, that is index 5.
    await journey.show(journey.pages.length - 1);
    // A signed-in applicant needs no registration, so the request is made for visitors only.
    const need = application.userId ? undefined : await fetchRegistrationRequired(application);
    if (need?.registrationRequired) journey.showPluginComponent("user-creation", { need }); // the visitor left the page before registering
  } else if (application.submissionId) {
    await journey.resume();
    // This only ever moves the draft back. If resumesAt is at index 2 and the draft resumed at 4,
    // page 2 is shown; if it resumed at 1, it stays there. An unknown or absent ID gives -1 and
    // changes nothing, and a kept place takes precedence.
    const resumed = journey.pages.findIndex(({ id }) => id === resumesAt);
    if (!place && resumed >= 0 && journey.at > resumed) await journey.show(resumed);
  } else await journey.show(0);
  return journey;
}

/** Returns the stages that exist in the active layer, without those that the chosen offer doesn't allow. */
async function available(stages: readonly Stage[], { offer }: Application): Promise<readonly Stage[]> {
  const { findComponent } = await import("@/framework/registry");
  // The add-on card needs explicit permission: without an offer, or with terms that don't mention
  // it, the stage is dropped even if its component exists.
  const there = ({ id }: Stage) => {
    if (id === "card-addon" && !offer?.terms?.standardFeature?.addOnCardAllowed) return false;
    return !!findComponent(id, "origination");
  };
  // Works through nested stages and builds new groups instead of changing the fetched flow.
  const kept = (list: readonly Stage[]): Stage[] =>
    list.flatMap((stage) => {
      // A group is judged by its contents, not by a component of its own. If one of three inner
      // stages is missing, the group keeps two; if none is left, the group goes as well.
      if (!stage.stages) return there(stage) ? [stage] : [];
      const inner = kept(stage.stages);
      return inner.length ? [{ ...stage, stages: inner }] : [];
    });
  return kept(stages);
}

/**
 * Without a variant it's the main button of its view. OutOfReach passes "default", Mantine's
 * plainer look, so that the login stands out beside it.
 */
const ChooseButton = ({ variant }: { variant?: string }) => {
  const dashboard = useDashboard();
  return (
    <Button variant={variant} onClick={() => dashboard.loadComponent("bank-products")}>
      {nls.choose}
    </Button>
  );
};

/**
 * Also shown to a signed-in user whose application is out of reach, as begin returns undefined for
 * that too.
 */
const NothingChosen = () => (
  <EmptyState title={nls.nothingChosen}>
    <ChooseButton />
  </EmptyState>
);

const ForPersons = () => (
  <EmptyState title={nls.onlyPersons} text={nls.ownUser}>
    <Button onClick={() => switchPage({}, true)}>{origination.common.homepage}</Button>
  </EmptyState>
);

/**
 * Used at two moments: when an application can't be opened, and when a journey expires while it's
 * on the screen.
 */
const OutOfReach = () => (
  <EmptyState title={nls.outOfReach} text={nls.goOn}>
    <Group justify="center">
      <Button onClick={logIn}>{origination.common.login}</Button>
      <ChooseButton variant="default" />
    </Group>
  </EmptyState>
);

/** An application at its present stage. */
export const Stages = observer(({ journey }: { journey: Journey }) => {
  const dashboard = useDashboard();
  // Goes back within the journey. It's only attached to the browser's Back if there is an earlier
  // page or a plugin to leave.
  const [back] = useCall(() => journey.leaveStage());
  const { application, plugin, page, steps } = journey;
  // A journey that has ended without being submitted counts as cancelled.
  const heading = journey.ended && !application.submitted ? nls.applicationCancelled : titleOf(application);
  const caption = captionOf(application);
  // Both dependencies are plain texts, so the dashboard is only written to when the wording
  // changes, not at each redraw.
  useEffect(() => {
    dashboard.headerName = heading;
    dashboard.headerCaption = caption;
  }, [dashboard, heading, caption]);
  // The language can only be switched after the journey has been asked whether the page may be
  // left. This is also where the kept place is forgotten for a journey, which start leaves alone.
  useEffect(() => {
    const ended = beforeLanguage(() => journey.mayLeavePage());
    forgetTyped();
    return ended;
  }, [journey]);
  // Submitted by a visitor, the application is still open; submitted by a signed-in customer, or
  // cancelled, it isn't.
  const isOpen = !journey.ended || (application.submitted && !application.userId); // a visitor may still have to register after that
  const needsSession = isOpen && !journey.expired;
  // What needSession returns serves as the clean-up, so it runs when the session is no longer
  // needed or the view goes away.
  useEffect(() => (needsSession ? needSession() : undefined), [needsSession]);
  const customer = signedInCustomer.get();
  useEffect(() => (customer ? noteUserShown(customer) : undefined), [customer]);
  // The method is passed without its object, as are goForward and choose below, so these must work
  // without being called on the journey.
  useEffect(() => onSavedElsewhere(journey.savedElsewhere), [journey]);
  const place = useRef<HTMLDivElement>(null);
  // Identifies what is on the screen. A plugin that opens over the same page changes the text too,
  // so it counts as a new view.
  const now = `${page.id} ${plugin?.name}`;
  // Starts with the present view, so the first display doesn't take the focus. Only later changes
  // do.
  const before = useRef(now);
  useLayoutEffect(() => {
    if (before.current === now) return;
    before.current = now;
    // Moves keyboard and screen reader users to the new content; the negative tabIndex makes the
    // element focusable by script. Scrolling is left to the next line, which tolerates a DOM
    // without scrollIntoView.
    place.current?.focus({ preventScroll: true });
    place.current?.scrollIntoView?.();
  }, [now]);
  // Must stay below all hooks, as React needs the same hooks in the same order at each render.
  if (journey.expired) return <OutOfReach />;
  const isWithin = journey.at > 0 || !!plugin;
  /**
   * True if a visitor has started an application. Back must then end the visit, as the browser's Forward would open the application for the
   * next person.
   */
  const isVisitors = !!application.submissionId && !application.userId;
  // Null if the page has no steps, in which case the named component is shown. A plugin takes
  // precedence over steps as well.
  const stage = steps.length ? page.stages ? <Sections journey={journey} /> : <OneStep journey={journey} /> : null;
  const component = plugin ?? { name: page.component ?? page.id };
  return (
    <div className={styles.journey}>
      {!journey.ended && (isWithin || isVisitors) && <BackHandler onBack={isWithin ? back : () => leaveVisit()} />}
      {!journey.ended && <WayForward onForward={journey.goForward} />}
      {!journey.ended && <JourneyProgress journey={journey} />}
      <div ref={place} tabIndex={-1} className={styles.stage}>
        {(!plugin && stage) || <NamedComponent key={component.name} {...component} family="origination" rootModel={journey} />}
        {origination.productFooter.line1 && (
          <Text size="sm" c="dimmed">
            {origination.productFooter.line1} {origination.productFooter.rights}
          </Text>
        )}
      </div>
      <ProductPicture of={application.productType || application.productClassName} />
    </div>
  );
});

/**
 * An offer's name replaces the product's, so the wording for an approval in principle only appears
 * if there is no offer name.
 */
function titleOf({ submitted, offer, inPrincipleApproval, productDescription: product }: Application): string {
  const productDescription = inPrincipleApproval ? format(nls.inPrinciple, { productDescription: product }) : product;
  const offerName = offer?.offerName;
  if (offerName) return format(submitted ? nls.submisionOfferHeadOfferName : nls.offerHeadOfferName, { offerName });
  return format(submitted ? nls.submisionOfferHeadProductDescription : nls.offerHeadProductDescription, { productDescription });
}

/** Returns the requested amount and term. The product's name comes first if the heading contains an offer's name instead. */
const captionOf = (application: Application): string | null =>
  joinTexts([application.offer?.offerName && application.productDescription, termsOf(application)]) || null;

/**
 * Without an amount, or with an amount of 0, there is no caption text, even if a term was
 * requested. A term with days is joined to the amount as ready text; otherwise the term's members
 * fill the template. If the term yields no text, the amount stands alone.
 */
function termsOf({ requirements }: Application): string | null {
  const { requestedAmount, requestedTenure } = requirements ?? {};
  if (!requestedAmount?.amount) return null;
  const amount = formatCurrency(requestedAmount.amount, requestedAmount.currency);
  if (requestedTenure?.days) return joinTexts([amount, tenureText(requestedTenure)]);
  return tenureText(requestedTenure) ? format(nls.amountTenure, { amount, ...requestedTenure }) : amount;
}

const OneStep = observer(({ journey }: { journey: Journey }) => {
  const { page, application, steps } = journey;
  // Stages only renders this if there is at least one step. The key below gives each page a fresh
  // form, so nothing typed carries over from the page before.
  const step = steps[0]!;
  return (
    <StepForm
      key={page.id}
      heading={headingOf(page, application)}
      step={step}
      onSubmit={() => journey.finish(step)}
      {...waysOut(journey)}
    />
  );
});

/** True if the bank already knows what a section asks the user: personal details, employment and finances of an existing customer. */
const isKnown = ({ stage: { workflowId, type }, about: { applicant, application } }: OpenStep): boolean =>
  !!(workflowId || type) && !applicant.newApplicant && applicant === (coApplicant(application) ?? application.applicants[0]);

const Sections = observer(({ journey }: { journey: Journey }) => {
  const { steps, current, page } = journey;
  // Taken out because the two forms need it differently: StepForm accepts it directly, while
  // FormPage gets a button.
  const { onLater, ...ways } = waysOut(journey);
  // An ID is the position in the journey's full list, not among the displayed sections, so it
  // stays right if a template shows fewer. Choosing "0" leads back to the first step; an empty ID
  // becomes -1, finds no step and closes the accordion with null.
  const idOf = (step: (typeof steps)[number] | null) => (step ? `${steps.indexOf(step)}` : "");
  const idsOf = (wanted: typeof steps) => wanted.map(idOf);
  // Steps that were passed without being done are optional and don't hold the user up.
  const missing = steps.filter(({ passed }) => !passed);
  // Called for each page, templated or not, as hooks can't be called conditionally.
  const profiles = useFinancialProfiles(journey);
  // Numbering goes on from the journey's milestones: if this page is the milestone at index 2 and
  // its first section is the first step, the accordion starts at 1 + 2 + 0 = 3.
  const { strip, sections } = isTemplated(page) ? profiles : { strip: null, sections: steps };
  const [wanting, setWanting] = useState("");
  const [choose] = useCall(journey.choose);
  // Moves on only if nothing is missing. Otherwise it opens the dialog, with a different text if
  // at least one missing step is marked as lacking.
  const goOn = async () => {
    if (!missing.length) return journey.next();
    setWanting(missing.some(({ lacking }) => lacking) ? form.continueInvalidAlert : form.continueInvalid);
  };
  // Closing the dialog opens the first missing section. The list can't be empty here, as goOn only
  // opens the dialog if something is missing.
  const showMissing = () => {
    setWanting("");
    journey.current = missing[0]!;
  };
  return (
    <>
      {steps.some(isKnown) && <p>{form.infoPrefilled}</p>}
      {strip}
      <StepAccordion
        current={idOf(current)}
        done={idsOf(steps.filter(({ done, passed }) => done && passed))}
        optional={idsOf(steps.filter(({ done, passed }) => !done && passed))}
        lacking={idsOf(steps.filter(({ lacking }) => lacking))}
        next={form.fillIn}
        from={1 + journey.milestones.findIndex(({ at }) => at === journey.at) + steps.indexOf(sections[0]!)}
        onChoose={(id) => choose(steps[Number(id || -1)] ?? null)}
        steps={sections.map((step) => ({
          id: idOf(step),
          label: strip ? headingOf(step.stage, journey.application) : journey.headingOf(step),
          content: () => <StepForm sendsNothing step={step} onSubmit={() => journey.finish(step)} onLater={onLater} {...ways} />,
        }))}
      />
      {wanting && (
        <InfoDialog title={origination.common.info} close={origination.common.ok} onClose={showMissing}>
          {wanting}
        </InfoDialog>
      )}
      {!current && !missing.length && steps.every(({ done }) => done) && <p>{nls.filledIn}</p>}
      {!current && (
        <FormPage
          submit={page.submit ? origination.common.revSubmit : origination.common.continue}
          sendsNothing={!page.submit}
          onSubmit={goOn}
          more={<LaterButton onClick={onLater} />}
          {...ways}
        />
      )}
    </>
  );
});
