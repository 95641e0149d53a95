import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { ValidationTracker } from "@/framework/elements/api/fields/validation-tracker";
import { type ComponentParams, viewModel } from "@/framework/screen";
import type { Applicant } from "@/records/applications";
import { fetchQuestionConfiguration, fetchQuestions } from "@/records/security-questions";
import { uninvited } from "../application";
import type { Journey } from "../journey-model";
import { fetchPrimaryInfo } from "../primary-registration/model";
import { fetchRegistrationRequired, type RegistrationNeed, submit } from "../submission";
import { createCredentials, type EmailCheck } from "./credentials";
import { postSecurityQuestions, register, registerCoApp } from "./model";

export interface UserCreationSettings extends EmailCheck {
  /** What else the bank is told of a new user, before the application is submitted. Without it, the application comes first. */
  registered?: (referenceNo: string) => Promise<unknown>;
}

export interface UserCreationParams {
  /** Given by the review: the bank wants a user before it takes the application, which is submitted here then. */
  need?: RegistrationNeed;
}

export const userCreation =
  ({ registered, ...check }: UserCreationSettings) =>
  ({ params, rootModel: journey }: ComponentParams<UserCreationParams, Journey>) => {
    const { application } = journey;
    const { submissionId, applicants } = application;
    const [primary] = applicants;
    const applicant = { submissionId, applicantId: primary?.applicantId ?? "" };
    /** Of a user who was made here. */
    let referenceNo = "";
    let hasAnswered = false;
    /** The sections that were changed and left, whichever page they are on. */
    const left = journey.unsaved().map((step) => ({ step, tracker: new ValidationTracker() }));

    return viewModel({
      journey,
      left,
      /** The bank has what is right of them. */
      isLeftKept: !left.length,
      submits: !!params.need,
      areQuestionsRequired: !!params.need?.securityQuestionsRequired,
      credentials: createCredentials(primary?.email ?? "", { submissionId }, check),
      /** The primary applicant. */
      person: reading(async () => {
        const { firstName, lastName = "", birthDate } = (await unlessFailed(() => fetchPrimaryInfo(applicant))) ?? {};
        return { firstName, lastName, birthDate };
      }),
      need: reading(async () => params.need ?? (await fetchRegistrationRequired(application))),
      choice: observable({ skips: !params.need?.securityQuestionsRequired }),
      questions: reading(async () => {
        const [questions, { noOfQuestions }] = await Promise.all([fetchQuestions(), fetchQuestionConfiguration()]);
        const least = Math.min(noOfQuestions, questions.length);
        return { questions, least, entries: observable(Array.from({ length: least }, () => ({ questionId: "", answer: "" }))) };
      }),
      /** The user is made, maybe without the questions. */
      isUser: false,
      isRegistered: false,
      /** The address to which the link went, if any. */
      linkSentTo: "",
      /** The applicants who are sent a link before the application is submitted. */
      get uninvited(): readonly Applicant[] {
        return uninvited(application);
      },

      opened() {
        this.need.read();
        if (primary) this.person.read();
        if (!this.choice.skips) this.questions.read();
      },
      async keepLeft() {
        for (const { step, tracker } of left) if (!step.outdated && (await tracker.check())) await unlessFailed(step.save);
        this.isLeftKept = true;
      },
      skipSecurityQuestionsChange(skips: boolean) {
        if (!skips && !this.questions.value) this.questions.read();
      },

      /** Whoever is a user already takes the application along by a link: only he can follow it, whoever has named his address here. */
      async signIn() {
        const { username } = this.credentials.entered;
        await registerCoApp(username, primary!, application);
        this.linkSentTo = username;
      },
      async registerUser() {
        if (this.submits && !registered && !this.uninvited.length && !application.submitted) await submit(application);
        const { entered } = this.credentials;
        if (!this.isUser) {
          referenceNo = await register(entered, application).catch(this.credentials.refuse);
          this.isUser = true;
          entered.password = "";
          await unlessFailed(() => fetchPrimaryInfo(applicant)); // whoever is a user has another record
        }
        // Without the number, he is asked for the rest when he first signs in.
        if (referenceNo && !this.choice.skips && !hasAnswered) {
          await postSecurityQuestions(this.questions.value!.entries, referenceNo);
          hasAnswered = true;
        }
        if (referenceNo) await registered?.(referenceNo);
        this.isRegistered = true;
        if (this.submits) await this.finish();
      },
      async finish() {
        if (this.uninvited.length) return;
        try {
          if (!application.submitted) await submit(application);
        } catch (failed) {
          journey.showPluginComponent(null); // the review submits by itself now
          throw failed;
        }
        await journey.submitted();
      },
    });
  };

export type UserCreation = ReturnType<ReturnType<typeof userCreation>>;
