/**
 * Gives social sign-in texts in Arabic; network titles stay in Latin letters and suit the
 * {network} slot of notAvailable.
 */
export const translations = () => ({
  "social-media": {
    facebook: { title: "Facebook", login: "انقر هنا لتسجيل الدخول إلى Facebook" },
    linkedin: { title: "LinkedIn", login: "انقر هنا لتسجيل الدخول إلى LinkedIn" },
    notAvailable: "لا يمكن الوصول إلى {network} من هنا.",
  },
});
