/**
 * Gives the Arabic greeting, card heading and button text for digital-signature user login.
 */
export const translations = () => ({
  "digisign-user-login": {
    note1: "مرحبًا بمستخدم التوقيع الرقمي!",
    digisign: {
      cardHeading: "دخول مستخدم التوقيع الرقمي",
      okay: "حسنًا",
    },
  },
});
