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
  /**
   * Sends further details of a new user before the application is submitted. If this is missing, the application is submitted before the
   * user is created.
   */
  registered?: (referenceNo: string) => Promise<unknown>;
}

export interface UserCreationParams {
  /** Set if the applicant has to register to submit the application. This screen then submits it, unless that was already done. */
  need?: RegistrationNeed;
}

export const userCreation =
  ({ registered, ...check }: UserCreationSettings) =>
  ({ params, rootModel: journey }: ComponentParams<UserCreationParams, Journey>) => {
    const { application } = journey;
    const { submissionId, applicants } = application;
    const [primary] = applicants;
    const applicant = { submissionId, applicantId: primary?.applicantId ?? "" };
    /** Reference number of the user that was created here. */
    let referenceNo = "";
    let hasAnswered = false;
    /** The sections with unsaved entries, on any page. */
    const left = journey.unsaved().map((step) => ({ step, tracker: new ValidationTracker() }));

    return viewModel({
      journey,
      left,
      /** True once the valid ones of these sections are saved. */
      isLeftKept: !left.length,
      submits: !!params.need,
      areQuestionsRequired: !!params.need?.securityQuestionsRequired,
      credentials: createCredentials(primary?.email ?? "", { submissionId }, check),
      /** The primary applicant's details, which the password can't contain. */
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
      /** True once the user is created. The security questions may still be missing. */
      isUser: false,
      isRegistered: false,
      /** The address to which the link was sent. Empty if none was sent. */
      linkSentTo: "",
      /** The applicants who have to be sent a link before the application is submitted. */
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

      /**
       * Sends a link to an existing user, who can take over the application with it. Only this user can open the link, even if another
       * person has entered the address here.
       */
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
          await unlessFailed(() => fetchPrimaryInfo(applicant)); // reads the applicant's record again, as registering has changed it
        }
        // Without the reference number, the user is asked for the rest at the first login.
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
          journey.showPluginComponent(null); // the user can now submit from the review
          throw failed;
        }
        await journey.submitted();
      },
    });
  };

export type UserCreation = ReturnType<ReturnType<typeof userCreation>>;
