/*
 * Makes the review step of the onboarding flow available as a screen.
 */
import onboarding from "../onboard-counter-party-form/onboard-counter-party-form.flow";

export default onboarding.review;
