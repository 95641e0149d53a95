/**
 * Arabic texts for a forced password change, from the reason to logging in again.
 */
export const translations = () => ({
  "force-change-password": {
    changeYourPassword: "غيّر كلمة المرور لدواعٍ أمنية.",
    userName: "اسم المستخدم",
    successMessage: "تم تغيير كلمة المرور بنجاح!",
    confirmationMessage: "انقر أدناه لتسجيل الدخول.",
  },
});
