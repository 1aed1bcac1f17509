package com.tovrin.english.brookmead;

import android.Manifest;
import android.app.Activity;
import android.content.ContentResolver;
import android.content.ContentValues;
import android.content.Intent;
import android.content.pm.ActivityInfo;
import android.content.pm.PackageManager;
import android.net.Uri;
import android.os.Build;
import android.provider.MediaStore;
import android.provider.Settings;
import android.util.Base64;
import android.view.Display;
import android.view.View;
import android.view.WindowManager;
import android.webkit.JsPromptResult;
import android.webkit.PermissionRequest;
import android.webkit.ValueCallback;
import android.webkit.WebChromeClient;
import android.webkit.WebView;
import java.io.IOException;
import java.io.OutputStream;
import java.util.ArrayList;
import java.util.HashMap;
import java.util.List;
import java.util.Map;
import org.json.JSONArray;
import org.json.JSONException;
import org.json.JSONObject;

/** Answers what "moqHost.ts" asks: each call is a prompt of the page, and its answer a call of "moqAnswer". */
class Host extends WebChromeClient {
  private final Activity activity;
  private final WebView page;
  private final OwnFiles files;
  /** What waits for the parent's answer, by the number of the system's question. */
  private final Map<Integer, Runnable> asked = new HashMap<Integer, Runnable>();
  private int questions = 0;
  private ValueCallback<Uri[]> choosing;
  private Voice voice;

  Host(Activity activity, WebView page, OwnFiles files) {
    this.activity = activity;
    this.page = page;
    this.files = files;
    ListeningService.host = this;
  }

  /** Only the app's own page is answered: a frame from elsewhere has another address, and may not ask at all. */
  @Override
  public boolean onJsPrompt(WebView view, String from, String call, String args, JsPromptResult result) {
    if (!files.isOwn(Uri.parse(from)) || !call.startsWith("moqHost ")) return false;
    result.confirm("");
    String[] parts = call.split(" ");
    int id = Integer.parseInt(parts[1]);
    try {
      answerTo(id, parts[2], new JSONArray(args));
    } catch (Exception failure) {
      answer(id, "moqFail", String.valueOf(failure));
    }
    return true;
  }

  private void answerTo(final int id, String call, JSONArray given) throws JSONException, IOException {
    switch (call) {
      case "getChannel":
        answer(id, files.channel);
        break;
      case "getIntentData":
        answer(id, launch().toString());
        break;
      case "deviceInfo":
        answer(id, deviceInfo());
        break;
      case "modes":
        JSONArray modes = new JSONArray().put(mode(null));
        for (Display.Mode mode : display().getSupportedModes()) modes.put(mode(mode));
        answer(id, modes);
        break;
      case "activeMode":
        answer(id, mode(display().getMode()));
        break;
      case "setMode":
        WindowManager.LayoutParams window = activity.getWindow().getAttributes();
        window.preferredDisplayModeId = given.getInt(0);
        activity.getWindow().setAttributes(window);
        answer(id, null);
        break;
      case "immersive":
        fillScreen();
        answer(id, null);
        break;
      case "hold":
        boolean upright = given.getString(0).equals("portrait");
        activity.setRequestedOrientation(
            upright ? ActivityInfo.SCREEN_ORIENTATION_SENSOR_PORTRAIT : ActivityInfo.SCREEN_ORIENTATION_SENSOR_LANDSCAPE);
        answer(id, null);
        break;
      case "keepAwake":
        page.setKeepScreenOn(given.getBoolean(0));
        answer(id, null);
        break;
      case "permission":
        answer(id, status(permissionOf(given.getString(0))));
        break;
      case "requestPermission":
        final String permission = permissionOf(given.getString(0));
        request(permission, new Runnable() {
          @Override
          public void run() {
            answer(id, status(permission));
          }
        });
        break;
      case "openSettings":
        Uri app = Uri.parse("package:" + activity.getPackageName());
        activity.startActivity(new Intent(Settings.ACTION_APPLICATION_DETAILS_SETTINGS, app));
        answer(id, null);
        break;
      case "restart":
        answer(id, true);
        activity.recreate();
        break;
      case "exit":
        activity.finishAndRemoveTask();
        break;
      case "canOpen":
        Intent view = new Intent(Intent.ACTION_VIEW, Uri.parse(given.getString(0)));
        answer(id, view.resolveActivity(activity.getPackageManager()) != null);
        break;
      case "open":
        answer(id, files.open(Uri.parse(given.getString(0))));
        break;
      case "savePicture":
        answer(id, save(given.getString(0), given.getString(1), Base64.decode(given.getString(2), Base64.DEFAULT)));
        break;
      case "speak":
        if (voice == null) voice = new Voice(this, activity);
        voice.speak(id, given.getString(0));
        break;
      case "hush":
        if (voice != null) voice.hush();
        answer(id, null);
        break;
      case "startMedia":
        ListeningService.settings = given.getJSONObject(0);
        answer(id, null);
        break;
      case "showMedia":
        ListeningService.show(activity, given.optJSONObject(0));
        answer(id, null);
        break;
      case "tellMedia":
        ListeningService.tell(given.getJSONObject(0));
        answer(id, null);
        break;
      default:
        throw new JSONException("there is no " + call);
    }
  }

  void answer(int id, Object value) {
    answer(id, "moqAnswer", value);
  }

  private void answer(int id, String function, Object value) {
    run(function + "(" + id + "," + json(value) + ")");
  }

  void leave() {
    if (voice != null) voice.leave();
  }

  /** Calls the app. */
  void tell(String method, Object args) {
    run("window.moqCall&&moqCall(" + json(method) + "," + json(args) + ")");
  }

  private static String json(Object value) {
    String list = new JSONArray().put(value == null ? JSONObject.NULL : value).toString();
    return list.substring(1, list.length() - 1);
  }

  private void run(final String script) {
    page.post(new Runnable() {
      @Override
      public void run() {
        page.evaluateJavascript(script, null);
      }
    });
  }

  // The device

  /** A partner's launcher opens "moq://launch?talId=…". */
  private JSONObject launch() throws JSONException {
    Uri place = activity.getIntent().getData();
    JSONObject launch = new JSONObject();
    if (place == null) return launch;
    JSONObject params = new JSONObject();
    for (String name : place.getQueryParameterNames()) params.put(name, place.getQueryParameter(name));
    return launch.put("host", place.getHost()).put("params", params);
  }

  private static JSONObject deviceInfo() throws JSONException {
    return new JSONObject()
        .put("model", Build.MODEL)
        .put("systemVersion", Build.VERSION.RELEASE)
        .put("sdkLevel", Build.VERSION.SDK_INT)
        .put("hardware", Build.HARDWARE)
        .put("manufacturer", Build.MANUFACTURER);
  }

  private Display display() {
    return activity.getWindowManager().getDefaultDisplay();
  }

  /** Without one, the device chooses. */
  private static JSONObject mode(Display.Mode mode) throws JSONException {
    return new JSONObject()
        .put("id", mode == null ? 0 : mode.getModeId())
        .put("width", mode == null ? 0 : mode.getPhysicalWidth())
        .put("height", mode == null ? 0 : mode.getPhysicalHeight())
        .put("refreshRate", mode == null ? 0 : mode.getRefreshRate());
  }

  void fillScreen() {
    activity.getWindow().getDecorView().setSystemUiVisibility(
        View.SYSTEM_UI_FLAG_IMMERSIVE_STICKY
            | View.SYSTEM_UI_FLAG_FULLSCREEN
            | View.SYSTEM_UI_FLAG_HIDE_NAVIGATION
            | View.SYSTEM_UI_FLAG_LAYOUT_STABLE
            | View.SYSTEM_UI_FLAG_LAYOUT_FULLSCREEN
            | View.SYSTEM_UI_FLAG_LAYOUT_HIDE_NAVIGATION);
  }

  // What the parent allows

  /** Null where nobody has to be asked. */
  private static String permissionOf(String kind) {
    if (kind.equals("microphone")) return Manifest.permission.RECORD_AUDIO;
    if (kind.equals("camera")) return Manifest.permission.CAMERA;
    return Build.VERSION.SDK_INT < 29 ? Manifest.permission.WRITE_EXTERNAL_STORAGE : null;
  }

  /** Who has said no for good is no longer asked; nobody can tell that from a parent who was never asked. */
  private String status(String permission) {
    if (permission == null || activity.checkSelfPermission(permission) == PackageManager.PERMISSION_GRANTED)
      return "granted";
    boolean wasAsked = activity.getPreferences(0).getBoolean(permission, false);
    return wasAsked && !activity.shouldShowRequestPermissionRationale(permission) ? "permanentlyDenied" : "denied";
  }

  private void request(String permission, Runnable then) {
    if (status(permission).equals("granted")) {
      then.run();
      return;
    }
    asked.put(++questions, then);
    activity.getPreferences(0).edit().putBoolean(permission, true).apply();
    activity.requestPermissions(new String[] {permission}, questions);
  }

  void permissionAnswered(int question) {
    Runnable then = asked.remove(question);
    if (then != null) then.run();
  }

  /** The page opens the microphone or the camera. */
  @Override
  public void onPermissionRequest(final PermissionRequest request) {
    if (!files.isOwn(request.getOrigin())) {
      request.deny();
      return;
    }
    List<String> granted = new ArrayList<String>();
    for (String resource : request.getResources()) {
      boolean isSound = resource.equals(PermissionRequest.RESOURCE_AUDIO_CAPTURE);
      boolean isPicture = resource.equals(PermissionRequest.RESOURCE_VIDEO_CAPTURE);
      if (!isSound && !isPicture) continue;
      final String permission = permissionOf(isSound ? "microphone" : "camera");
      if (status(permission).equals("granted")) granted.add(resource);
      else {
        request(permission, new Runnable() {
          @Override
          public void run() {
            if (status(permission).equals("granted")) onPermissionRequest(request);
            else request.deny();
          }
        });
        return;
      }
    }
    if (granted.isEmpty()) request.deny();
    else request.grant(granted.toArray(new String[0]));
  }

  /** The page asks for one of the parent's photos. */
  @Override
  public boolean onShowFileChooser(WebView view, ValueCallback<Uri[]> chosen, FileChooserParams wanted) {
    try {
      activity.startActivityForResult(wanted.createIntent(), 0);
    } catch (RuntimeException noAlbum) {
      return false;
    }
    choosing = chosen;
    return true;
  }

  /** Nothing where the parent has gone back: the page has to hear that too. */
  void photoChosen(int result, Intent photo) {
    if (choosing != null) choosing.onReceiveValue(FileChooserParams.parseResult(result, photo));
    choosing = null;
  }

  /** Among the parent's photos. */
  private boolean save(String name, String kind, byte[] picture) throws IOException {
    ContentResolver photos = activity.getContentResolver();
    ContentValues about = new ContentValues();
    about.put("_display_name", name);
    about.put("mime_type", kind);
    Uri place = photos.insert(MediaStore.Images.Media.EXTERNAL_CONTENT_URI, about);
    if (place == null) return false;
    OutputStream file = photos.openOutputStream(place);
    try {
      file.write(picture);
    } finally {
      file.close();
    }
    return true;
  }
}
