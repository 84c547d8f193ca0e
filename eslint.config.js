/*
 * Sets the style and the house rules that ESLint checks. Besides the ready-made rule sets it has
 * three rules of its own: one keeps imports pointing down the order of folders and features, one
 * keeps pages from moving a shopper after an await, and one catches scripts that are awaited
 * without a second try. These are plain objects whose create() returns a handler for each kind of
 * syntax node; the configuration at the end registers them as the plugin "house" and says for
 * which files they count. Selectors for calls and ids that are written wrongly are shared between
 * its blocks.
 */
import path from 'node:path'
import stylistic from '@stylistic/eslint-plugin'
import compat from 'eslint-plugin-compat'
import vue from 'eslint-plugin-vue'
import ts from 'typescript-eslint'

/** The folders of src/, lowest first. Each builds only on those before it. */
const FOLDERS = ['lib', 'tenant', 'platform', 'navigation', 'gateway', 'statistics', 'store', 'kit', 'builder', 'features', 'app']
/** The same for the areas in features/, which moreover use no more of each other than their index.ts names. */
const FEATURES = [
  'promotions', 'sharing', 'service', 'catalogue', 'articles', 'coupons', 'cart', 'activities', 'goods', 'packages', 'giftCards', 'cashier',
  'wallet', 'orders', 'checkout', 'aftersale', 'prescription', 'reservation', 'account', 'distribution', 'membership', 'community',
]
/**
 * Absolute, so that a file and what it imports can both be placed relative to it, wherever the
 * command is run.
 */
const SRC = path.resolve(import.meta.dirname, 'src')

/**
 * Compares positions in the two lists. store/ is at 6 and kit/ at 7, so kit/ may import from
 * store/, while the reverse is reported. Within features/ the areas are compared likewise: cart
 * may use coupons, which stands before it, but not goods. A new folder or area has to be entered
 * in its list, at the right position, before others can import from it.
 */
const order = {
  create(context) {
    const placeOf = file => path.relative(SRC, file).split(path.sep)
    // A file outside src/ gives ".." as its folder and one directly in src/ gives its own name.
    // Neither is in FOLDERS, so such files go unchecked.
    const [folder, area] = placeOf(context.filename)
    if (!FOLDERS.includes(folder)) return {}
    const check = node => {
      // An export without "from" has no source, and import() may be given an expression instead of
      // a text. Both are passed over, as are the names of packages, which start with neither "@/"
      // nor a dot.
      const source = node.source?.value
      if (typeof source !== 'string' || !/^(@\/|\.)/.test(source)) return
      // "@/kit/dialog" is resolved from src/, "./dialog" from the importing file's folder, so both
      // ways of writing lead to the same folder and area.
      const [used, usedArea] = placeOf(path.resolve(source.startsWith('@/') ? SRC : path.dirname(context.filename), source.replace('@/', '')))
      if (used === '..') return
      if (used !== folder) {
        // This check and the next are independent: a relative import from a higher folder is
        // reported twice, once for its direction and once for its form.
        if (!FOLDERS.includes(used) || FOLDERS.indexOf(used) > FOLDERS.indexOf(folder))
          context.report({ node, message: `${folder}/ may not import from ${used}: take it as an argument, an event or a registration.` })
        if (source.startsWith('.'))
          context.report({ node, message: `Import from another folder as "@/${used}/…".` })
      } else if (folder === 'features' && usedArea !== area) {
        if (!FEATURES.includes(usedArea) || FEATURES.indexOf(usedArea) > FEATURES.indexOf(area))
          context.report({ node, message: `${area} may not import from ${usedArea}, which stands above it.` })
        // The text must match exactly, so "@/features/coupons/api" and "../coupons" are both
        // reported, even where the order would allow them.
        if (source !== `@/features/${usedArea}`)
          context.report({ node, message: `Import what another feature's index.ts names, from "@/features/${usedArea}".` })
      }
    }
    // These four kinds of node have a `source`, so one check serves for static imports, import()
    // and exports from another module.
    return { ImportDeclaration: check, ImportExpression: check, ExportNamedDeclaration: check, ExportAllDeclaration: check }
  },
}

/**
 * Matched by the bare name of the called function; a method such as router.push() has no such name
 * and isn't matched.
 */
const MOVES = [
  'jumpTo', 'back', 'push', 'redirect', 'relaunch', 'switchTab', 'backPageHandle', 'leaveFolder',
  'handleMultiRoleLink', 'urlLink', 'previewOrder', 'openGoods',
]

/** Who has left a page while something was on its way must not be moved by its answer. */
const leftAlone = {
  create(context) {
    // One entry for each function that the walk is inside of, true once an await in it has ended.
    // A nested function starts with false, which is why here.go(() => back()) passes after an
    // await. The order is that of the source text, so an await inside an `if` also counts for the
    // calls below it.
    const functions = []
    const enter = () => functions.push(false)
    const leave = () => functions.pop()
    return {
      'FunctionDeclaration': enter, 'FunctionDeclaration:exit': leave,
      'FunctionExpression': enter, 'FunctionExpression:exit': leave,
      'ArrowFunctionExpression': enter, 'ArrowFunctionExpression:exit': leave,
      'AwaitExpression:exit'() { functions[functions.length - 1] = true },
      'CallExpression:exit'(node) {
        // Looked at as the call ends, which is before an await around it ends: `await jumpTo()`
        // alone is not reported, but a second move after it is.
        if (functions.at(-1) && MOVES.includes(node.callee.name))
          context.report({ node, message: `The shopper may be elsewhere by now: move them by useHere(), as here.go(() => ${node.callee.name}(…)).` })
      },
    }
  },
}

/** A script that was missed once comes later, or the app is loaded anew. */
const keptTrying = {
  // Matches an import() directly under an await. One inside a function that is handed on, as in
  // fetchScript(() => import(…)), passes.
  create: context => ({
    'AwaitExpression > ImportExpression'(node) { context.report({ node, message: 'It gives up when a script is missed once: use fetchScript().' }) },
  }),
}

const ONE_SHAPE = { selector: 'CallExpression[callee.name="request"][typeArguments]', message: "An answer's type comes from what it `holds`." }
/**
 * Catches Number(order.id), a shape such as { orderId: Number }, and an id that starts as 0 in an
 * untyped object or in `holds`. The pattern fits "id" and "orderId", but neither "paid" nor "ids".
 * Number('9007199254740993') gives 9007199254740992, which is another id.
 */
const WHOLE_IDS = {
  selector: `:matches(${[
    'CallExpression[callee.name="Number"] > MemberExpression[property.name=/(^i|I)d$/]',
    'Property[key.name=/(^i|I)d$/] > Identifier[name="Number"]',
    ':matches(VariableDeclarator:not([id.typeAnnotation]) > ObjectExpression, Property[key.name="holds"]) Property[key.name=/(^i|I)d$/] > Literal[raw="0"]',
  ]})`,
  message: 'A number would round a long id, and lose one with letters: read it by Id.',
}

/**
 * Order matters: where several blocks fit a file, the later one's setting of a rule replaces the
 * earlier one's, options included. That is why the block for .vue files repeats ONE_SHAPE and
 * WHOLE_IDS beside its own selectors, and why the block for tests has to follow the one that turns
 * the house rules on.
 */
export default ts.config(
  { ignores: ['dist*/', 'node_modules/', 'test-results/', 'playwright-report/'] },
  ...ts.configs.recommended,
  ...vue.configs['flat/essential'],
  {
    files: ['**/*.vue'],
    languageOptions: { parserOptions: { parser: ts.parser } },
  },
  {
    // `npx eslint --fix .` brings code that was written in another style into this one.
    plugins: { stylistic },
    rules: {
      'stylistic/semi': ['error', 'never'],
      'stylistic/quotes': ['error', 'single', { avoidEscape: true, allowTemplateLiterals: 'always' }],
      'stylistic/indent': ['error', 2, { ignoredNodes: ['TemplateLiteral *', 'ConditionalExpression', 'TSUnionType', 'TSConditionalType'] }],
      'stylistic/comma-dangle': ['error', 'always-multiline'],
      'stylistic/arrow-parens': ['error', 'as-needed'],
    },
  },
  {
    files: ['src/**/*.{ts,vue}'],
    plugins: { house: { rules: { order, 'left-alone': leftAlone, 'kept-trying': keptTrying } } },
    rules: { 'house/order': 'error', 'house/left-alone': 'error', 'house/kept-trying': 'error' },
  },
  { files: ['**/*.test.ts'], rules: { 'house/left-alone': 'off', 'house/kept-trying': 'off' } },
  {
    files: ['src/**/*.{ts,vue}'],
    ignores: ['src/lib/later.ts'],
    rules: {
      'no-restricted-imports': ['error',
        { name: 'vue', importNames: ['defineAsyncComponent'], message: 'It gives up when a script is missed once: use lazy().' },
        { name: '@/kit/dialog', importNames: ['confirm'], message: 'Only who is still on the page is asked: here.confirm().' },
      ],
      'no-restricted-syntax': ['error', ONE_SHAPE, WHOLE_IDS],
    },
  },
  {
    // What the oldest phones of package.json's `browserslist` can't do. The methods of texts and lists that they have are the compiler's `lib`.
    files: ['src/**/*.{ts,vue}'],
    plugins: { compat },
    settings: { lintAllEsApis: true },
    rules: {
      'compat/compat': 'error',
      'no-restricted-properties': ['error', ...['canParse', 'parse'].map(property => ({ object: 'URL', property, message: 'Older phones lack it: use webUrl().' }))],
    },
  },
  {
    files: ['src/**/*.vue'],
    rules: {
      'no-restricted-syntax': ['error', ONE_SHAPE, WHOLE_IDS,
        { selector: 'CallExpression[callee.name="request"]', message: "Calls to the gateway stand in the feature's api.ts." },
        { selector: ':function CallExpression[callee.name="useHere"]', message: 'Once for the component, not each time it does something.' },
      ],
    },
  },
  {
    // The sandbox reads whatever a client sends.
    files: ['sandbox/**'],
    rules: { '@typescript-eslint/no-explicit-any': 'off' },
  },
  {
    rules: {
      'vue/multi-word-component-names': 'off',
      // An answer's type comes from its shape; as an interface it has a name that errors and hints can tell.
      '@typescript-eslint/no-empty-object-type': ['error', { allowInterfaces: 'with-single-extends' }],
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_', ignoreRestSiblings: true }],
    },
  },
)
