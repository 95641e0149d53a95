/*
 * Makes the review step of the form's flow available as a screen of its own.
 */
import form from "../initiate-form-15gh/initiate-form-15gh.flow";

export default form.review;
