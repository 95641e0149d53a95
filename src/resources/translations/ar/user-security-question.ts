/**
 * Returns the Arabic texts for setting up, answering and resetting a user's security questions,
 * and for the codes and PINs asked for on the way. The labels with {number} tell repeated fields
 * apart: with 2, they read as question 2 and answer 2. Lengths are part of the wording instead of
 * being filled in: ivalidPinlen asks for exactly 6 digits and ivalidPinlen2 for exactly 4, so
 * another length needs another text. The question in securityTextLine3 is separate from the
 * explanation in securityText.
 */
export const translations = () => ({
  "user-security-question": {
    userSecurityQuestion: {
      headers: {
        userSecurityQuestion: "إدارة أسئلة الأمان",
      },
      labels: {
        notMaintained: "لم تُضبط أسئلة الأمان للمستخدم بعد.",
        setUpNow: "الإعداد الآن",
        skip: "تخطي",
        securityQuestion: "سؤال الأمان",
        answer: "الإجابة",
        securityQuestionNumber: "السؤال {number}",
        answerNumber: "الإجابة {number}",
        select: "اختر السؤال",
        questions: "الأسئلة",
        addMore: "إضافة المزيد",
        edit: "تعديل",
        userId: "اسم المستخدم",
        submit: "إرسال",
        createUserSecurityQuestion: "إنشاء سؤال أمان للمستخدم",
        resetUserSecurityQuesion: "إعادة تعيين سؤال الأمان للمستخدم",
        questionConfigErrorMsg: "لم تُضبط أسئلة الأمان بعد. تواصل مع مسؤول البنك.",
        emailOTP: "رمز OTP بالبريد الإلكتروني",
        smsOTP: "رمز OTP برسالة قصيرة",
        enterPin: "أدخل رمز PIN لبطاقة الصراف الآلي",
        ivalidPinlen: "أدخل 6 أرقام، لا أقل ولا أكثر",
        ivalidPinlen2: "أدخل 4 أرقام بالضبط",
        enterValidPinError: "يجب أن يتكون رمز PIN لبطاقة الخصم من 4 أرقام",
        enterValidExpError: "يجب أن يتكون تاريخ انتهاء بطاقة الخصم من 4 خانات",
      },
      fieldname: {
        securityText: "يمكن استخدام أسئلة الأمان كمستوى ثانٍ من المصادقة لإكمال عملياتك. يمكن إعداد هذه الأسئلة لاحقًا من القائمة.",
        securityTextLine3: "هل تريد إعدادها الآن؟",
      },
      messages: {
        pleaseSelect: "يرجى الاختيار",
        duplicateQuestions: "اخترت أسئلة مكررة. اختر أسئلة مختلفة",
        reviewHeader1: "بدأت طلب أسئلة الأمان للمستخدم. راجع التفاصيل قبل التأكيد!",
      },
    },
  },
});
